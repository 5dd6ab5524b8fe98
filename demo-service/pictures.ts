import type { ServerResponse } from 'node:http';
import { extname } from 'node:path';
import { banner } from './banner';
import { portrait } from './portrait';
import { readUpload } from './upload';

const types: Record<string, string> = {
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.pdf': 'application/pdf',
};

/** A bottle, a carton, a bag or a box, in the colours of the goods. */
const shapes = [
  '<path d="M84 34h32v22c0 8 18 14 18 34v66a12 12 0 0 1-12 12H78a12 12 0 0 1-12-12V90c0-20 18-26 18-34z"/>',
  '<path d="M62 66l20-28h52l-14 28v102H62z"/>',
  '<path d="M58 40q42-10 84 0l-6 62 6 62q-42 10-84 0l6-62z"/>',
  '<path d="M44 66h112v98H44z"/>',
];

/** A shop with its awning. */
const shop = '<path d="M40 44h120l14 40H26zM36 92h128v72h-40v-46H92v46H36z"/>';

/** A sheet with its lines and its seal. */
const licence =
  '<path d="M48 34h104v132H48zM60 52v8h80v-8zM60 72v6h80v-6zM60 88v6h56v-6z" fill-rule="evenodd"/><circle cx="126" cy="140" r="13" fill="#fff"/>';

/** One page, as a laboratory's report would be. */
const report = `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>endobj
4 0 obj<</Length 43>>stream
BT /F 24 Tf 72 740 Td (Sample report) Tj ET
endstreamendobj
5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
xref
0 6
0000000000 65535 f 
0000000009 00000 n 
0000000052 00000 n 
0000000101 00000 n 
0000000210 00000 n 
0000000298 00000 n 
trailer<</Size 6/Root 1 0 R>>
startxref
359
%%EOF
`;

function drawing(name: string): string {
  const number = [...name].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 9973, 7);
  const hue = (number * 47) % 360;
  const sign = name.startsWith('/customers/') ? shop : name.startsWith('/certificates/') && licence;
  if (sign) {
    return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 200 200">
<rect width="200" height="200" fill="hsl(${hue} 34% 93%)"/><g fill="hsl(${hue} 46% 44%)">${sign}</g></svg>`;
  }
  const shape = shapes[number % shapes.length];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 200 200">
<rect width="200" height="200" fill="hsl(${hue} 34% 93%)"/><g fill="hsl(${hue} 46% 44%)">${shape}</g>
<rect x="70" y="96" width="60" height="34" rx="4" fill="#fff" opacity=".9"/>
<rect x="78" y="105" width="44" height="5" rx="2" fill="hsl(${hue} 46% 34%)"/><rect x="84" y="116" width="32" height="5" rx="2" fill="hsl(${hue} 30% 70%)"/></svg>`;
}

/** What was uploaded, or a simple drawing for the addresses of the sample company (/goods/12.svg). */
export function picture(path: string, response: ServerResponse): void {
  if (path.startsWith('/upload/')) {
    const file = readUpload(path);
    if (!file) return void response.writeHead(404).end();
    const type = types[extname(path).toLowerCase()] ?? 'application/octet-stream';
    response.writeHead(200, { 'Content-Type': type, 'X-Content-Type-Options': 'nosniff' }).end(file);
    return;
  }
  if (path.endsWith('.pdf')) {
    response.writeHead(200, { 'Content-Type': 'application/pdf' }).end(report);
    return;
  }
  const found = path.endsWith('.svg');
  response.writeHead(found ? 200 : 404, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' });
  const draw = path.startsWith('/banners/') ? banner : path.startsWith('/people/') ? portrait : drawing;
  response.end(found ? draw(path) : '');
}
