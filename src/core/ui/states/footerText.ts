export function footerText(total: number, pageSize: number, title?: string): string {
  if (total <= 0) return '';
  if (title) return title;
  return pageSize < total ? '请上滑加载内容' : '全部加载了';
}
