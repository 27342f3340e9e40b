export const browserShowsPdf = true;
export const PdfPage = () => null;
