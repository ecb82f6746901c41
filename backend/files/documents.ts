import write from 'write-excel-file/node';

const TITLE = 20;
const TEXT = 11;
const LINE = 17;

/** One page with a title and lines of text; the letters are those of western Europe. */
export function pdf(name: string, title: string, lines: string[]) {
  const text = lines.map((line) => `(${escaped(line)}) Tj T*`).join('\n');
  const content = `BT /F1 ${TITLE} Tf 56 770 Td (${escaped(title)}) Tj /F1 ${TEXT} Tf ${LINE} TL 0 -36 Td\n${text}\nET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ];

  let body = '%PDF-1.4\n';
  const places = objects.map((object, i) => {
    const place = body.length;
    body += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const count = objects.length + 1;
  const table = `xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF\n`;
  return new File([Buffer.from(body + table + end, 'latin1')], name, { type: 'application/pdf' });
}

const escaped = (text: string) => text.replace(/[\\()]/g, '\\$&');

type Rows = (string | number | boolean | null)[][];

export const spreadsheet = (name: string, rows: Rows) => workbook(name, { Hoja1: rows });

/** The first row of each tab names its columns. */
export async function workbook(name: string, tabs: Record<string, Rows>) {
  const sheets = Object.entries(tabs).map(([sheet, [heads = [], ...rows]]) => ({
    sheet,
    data: [heads.map((head) => ({ value: head ?? '', fontWeight: 'bold' as const })), ...rows],
    columns: heads.map(() => ({ width: 22 })),
  }));
  return new File([new Uint8Array(await write(sheets).toBuffer())], name, {
    type: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  });
}
