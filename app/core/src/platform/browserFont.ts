const AGAIN_AFTER_MS = 5000;

/**
 * Registers a font, whose file is loaded when a text first uses it. The promise resolves once it is loaded. A failed
 * download is tried again, which browsers don't do by themselves.
 */
export async function addBrowserFont(family: string, file: string): Promise<void> {
  const font = new FontFace(family, `url(${file})`, { display: 'swap' });
  document.fonts.add(font);
  try {
    await font.loaded;
  } catch {
    await new Promise((resolve) => setTimeout(resolve, AGAIN_AFTER_MS));
    document.fonts.delete(font);
    return addBrowserFont(family, file);
  }
}
