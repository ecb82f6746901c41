import write from 'write-excel-file/node';

/** In points. A ticket is as long as its text. */
const PAPERS = {
  page: { width: 595, height: 842, margin: 48, letter: 9.5 },
  ticket: { width: 226.77, height: null, margin: 10, letter: 8 },
};

/** The width of a letter in proportion to the font size. */
const PITCH = 0.6;
const LEADING = 1.4;

/** A text, a text with a figure at the right edge, a horizontal rule, or a group that stays on one page. */
export type Line = string | { text: string; figure?: string; bold?: boolean } | { rule: true } | Line[];

type Row = { text: string; bold?: boolean };

/** Creates a PDF with wrapped lines. Letters outside Latin-1 become question marks. */
export function pdf(name: string, title: string, lines: Line[], paper: keyof typeof PAPERS = 'page') {
  const { width, height: fixed, margin, letter } = PAPERS[paper];
  const columns = Math.floor((width - 2 * margin) / (letter * PITCH));
  const blocks = [{ text: title, bold: true }, '', ...lines].map((line) => rowsFor(line, columns));
  const rows = blocks.flat();
  const step = letter * LEADING;
  const height = fixed ?? Math.ceil(rows.length * step + 2 * margin);
  const pages = fixed ? onPages(blocks, Math.floor((height - 2 * margin) / step)) : [rows];

  const font = (face: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${face} /Encoding /WinAnsiEncoding >>`;
  const shown = ({ text, bold }: Row) => `/F${bold ? 2 : 1} ${letter} Tf (${text.replace(/[\\()]/g, '\\$&')}) Tj T*`;
  const kids = pages.map((_, at) => `${5 + 2 * at} 0 R`).join(' ');
  return pdfOf(name, [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} /MediaBox [0 0 ${width} ${height}] >>`,
    font('Courier'),
    font('Courier-Bold'),
    ...pages.flatMap((page, at) => {
      const content = `BT ${step.toFixed(2)} TL ${margin} ${height - margin - letter} Td\n${page.map(shown).join('\n')}\nET`;
      return [
        `<< /Type /Page /Parent 2 0 R /Contents ${6 + 2 * at} 0 R /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ]);
}

function rowsFor(line: Line, columns: number): Row[] {
  if (typeof line === 'string') return rowsFor({ text: line }, columns);
  if (Array.isArray(line)) return line.flatMap((one) => rowsFor(one, columns));
  if ('rule' in line) return [{ text: '-'.repeat(columns) }];
  const figure = line.figure ? `  ${printable(line.figure)}` : '';
  const room = columns - figure.length;
  const texts = printable(line.text).match(new RegExp(`\\S.{0,${room - 1}}(?= |$)|\\S{${room}}`, 'g')) ?? [''];
  return texts.map((text, at) => ({
    text: at < texts.length - 1 ? text : text.padEnd(room) + figure,
    bold: line.bold,
  }));
}

const printable = (text: string) =>
  text
    .normalize('NFC')
    .replace(/\s/g, ' ')
    .replace(/[^ -~¡-ÿ]/gu, '?');

function onPages(blocks: Row[][], size: number) {
  const pages: Row[][] = [[]];
  for (const block of blocks) {
    if (pages.at(-1)!.length + block.length > size) pages.push([]);
    pages.at(-1)!.push(...block);
  }
  return pages;
}

function pdfOf(name: string, objects: string[]) {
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

type Rows = (string | number | boolean | null)[][];

export const spreadsheet = (name: string, rows: Rows) => workbook(name, { Hoja1: rows });

/** The first row of each sheet has the names of its columns. */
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
