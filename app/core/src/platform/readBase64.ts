/** Only for browsers. On phones, files provide their content in Base64 themselves. */
export const readBase64 = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^.*?,/, ''));
    reader.onerror = () => reject(new Error("The file can't be read"));
    reader.readAsDataURL(file);
  });
