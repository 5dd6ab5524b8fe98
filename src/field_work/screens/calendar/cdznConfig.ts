/**
 * Supplies the month and weekday names for Chinese calendars, with the week's lists starting on
 * Sunday.
 */
const monthNames = Array.from({ length: 12 }, (_, index) => `${index + 1}月`);

/** What calendars write in Chinese. */
export const cdznConfig = () => ({
  monthNames,
  monthNamesShort: monthNames,
  dayNames: ['周日', '周一', '周二', '周三', '周四', '周五', '周六'],
  dayNamesShort: ['日', '一', '二', '三', '四', '五', '六'],
  today: '今天',
});
