import { colors } from '../ui';

const style = `
p { margin: 0 0 12px }
h3 { margin: 20px 0 8px; font-size: 18px; line-height: 1.5 }
b { color: ${colors.accent}; font-size: 18px }
table { border-collapse: collapse; margin-bottom: 12px }
td { border: 1px solid ${colors.line}; padding: 6px 8px; vertical-align: top }
`;

const row = (line: string) =>
  `<tr>${line
    .split('\t')
    .map((cell) => `<td>${cell}</td>`)
    .join('')}</tr>`;

/**
 * One paragraph a line; a line starting with # is a heading, * encloses what the reader must not miss, and tabs divide
 * the cells of a table.
 */
export function legalPage(text: string): string {
  const lines = text
    .split('\n')
    .map((line) => line.trim().replace(/\*(.+?)\*/g, '<b>$1</b>'))
    .filter((line) => line !== '');
  const body = lines.map((line) => {
    if (line.startsWith('#')) return `<h3>${line.slice(1).trim()}</h3>`;
    return line.includes('\t') ? `<table>${row(line)}</table>` : `<p>${line}</p>`;
  });
  return `<style>${style}</style>${body.join('').replaceAll('</table><table>', '')}`;
}
