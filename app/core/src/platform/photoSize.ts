/** The services don't store larger photos. */
const toBeSeen = { width: 1024, height: 768, quality: 0.8 };
/** At this size the digits of the account number on a check are about 30 pixels high. */
const toBeRead = { width: 2048, height: 2048, quality: 0.5 };

/** Smaller photos stay as they are. */
export function fitPhoto({ width, height }: { width: number; height: number }, isForReading = false) {
  const { quality, ...largest } = isForReading ? toBeRead : toBeSeen;
  const scale = Math.min(1, largest.width / width, largest.height / height);
  return {
    width: Math.round(width * scale),
    height: Math.round(height * scale),
    isSmaller: scale < 1,
    quality,
  };
}
