const banners = [
  { title: '春季订货会', text: '满减、满赠政策已更新', ground: '#0A5577', box: '#0D6A92', edge: '#063F5A' },
  { title: '离线开单', text: '没有网络，也能照常开单', ground: '#0A5F36', box: '#0F7A47', edge: '#064424' },
  {
    title: '陈列拍照有奖励',
    text: '门店陈列达标，当月上账',
    ground: '#414E9A',
    box: '#5563B4',
    edge: '#2D3773',
  },
];

/** The portal's advertising pictures, drawn at the size of the client's banner. */
export function banner(path: string): string {
  const number = Number(/\d+/.exec(path)?.[0] ?? 1);
  const { title, text, ground, box, edge } = banners[(number - 1) % banners.length] ?? banners[0] ?? {};
  return `<svg xmlns="http://www.w3.org/2000/svg" width="780" height="272" viewBox="0 0 390 136" font-family="Roboto,'Noto Sans SC','Noto Sans CJK SC',sans-serif" fill="#fff">
<rect width="390" height="136" fill="${ground}"/><text x="16" y="64" font-size="24" font-weight="700">${title}</text><text x="16" y="90" font-size="14">${text}</text>
<g transform="translate(238 28)"><g fill="${box}"><rect x="8" y="58" width="58" height="46" rx="3"/><rect x="72" y="58" width="58" height="46" rx="3"/><rect x="40" y="10" width="58" height="46" rx="3"/></g>
<g fill="#F3C66A"><rect x="32" y="58" width="10" height="14"/><rect x="96" y="58" width="10" height="14"/><rect x="64" y="10" width="10" height="14"/></g><rect y="104" width="138" height="4" fill="${edge}"/></g></svg>`;
}
