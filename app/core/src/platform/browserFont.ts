const AGAIN_AFTER_MS = 5000;

/**
 * Has a font ready under its name; the file is asked for when a text is first drawn in it. The promise ends when it is
 * here: a browser itself would never ask again for one that got lost on the way.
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
