/*
 * Builds a one-page PDF as text: numbered objects, a table of their byte offsets, and a trailer
 * that points to the table. String lengths serve as byte counts, which holds because the content
 * is reduced to printable ASCII and written as latin1.
 */
import { Reply } from '../http/reply';

/**
 * Unescaped brackets or backslashes would end or alter a PDF string. Other characters outside
 * printable ASCII become question marks.
 */
const literal = (text: string) => text.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\x7e]/g, '?');

/** One page of plain lines, the first of them the title. */
export function pdf([title = '', ...lines]: string[]): Reply {
  const text = [
    `BT /F1 20 Tf 60 770 Td (${literal(title)}) Tj /F1 11 Tf 0 -14 Td`,
    ...lines.map((line) => `0 -18 Td (${literal(line)}) Tj`),
    'ET',
  ].join('\n');
  // Array order sets the object numbers, so references such as 4 0 R break if entries move.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let file = '%PDF-1.4\n';
  // Offsets are taken before appending; the first is 9, the length of the header. Each table entry
  // must be exactly 20 bytes, hence the space before the newline.
  const offsets = objects.map((object, i) => {
    const offset = file.length;
    file += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  // One more than the objects, for the free entry 0 that heads the table.
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}`;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return new Reply(Buffer.from(file + table + end, 'latin1'), { 'content-type': 'application/pdf' });
}
