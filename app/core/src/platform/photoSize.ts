const largest = { width: 1024, height: 768 };

/** What is sent never has more points than the services keep; smaller photos stay as they are. */
export function fitPhoto({ width, height }: { width: number; height: number }) {
  const scale = Math.min(1, largest.width / width, largest.height / height);
  return { width: Math.round(width * scale), height: Math.round(height * scale), isSmaller: scale < 1 };
}
