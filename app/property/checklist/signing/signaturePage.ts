/** Replaced by the file's text when the app is built. */
declare function textOfPackage(file: string): string;

const script = `
  const canvas = document.querySelector('canvas');
  const pad = new SignaturePad(canvas, { backgroundColor: 'rgb(255, 255, 255)' });

  // The frame often gets its size only after the page has loaded.
  new ResizeObserver(() => {
    const sharpness = Math.max(1, devicePixelRatio);
    canvas.width = canvas.offsetWidth * sharpness;
    canvas.height = canvas.offsetHeight * sharpness;
    canvas.getContext('2d').scale(sharpness, sharpness);
    pad.redraw();
  }).observe(canvas);

  pad.addEventListener('endStroke', () => {
    parent.postMessage({ type: 'SAVE_SIGNATURE', dataURI: pad.toDataURL('image/png') }, '*');
  });
  addEventListener('message', ({ data }) => {
    if (data === 'CLEAR_SIGNATURE') pad.clear();
  });
`;

/** A page with a canvas to sign on. It works offline: its library is part of the text. */
export const signaturePage = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>Signature</title>
    <style>
      body { margin: 0; overflow: hidden; }
      canvas { display: block; width: 100%; height: 100vh; }
    </style>
  </head>
  <body>
    <canvas role="img" aria-label="Your signature"></canvas>
    <script>${textOfPackage('signature_pad/dist/signature_pad.umd.min.js')}</script>
    <script>${script}</script>
  </body>
</html>`;
