import { alertBox } from '@/core/ui';

/** The salesman is still visiting another customer, or this one since another day. */
export function askAboutOpenVisit(
  customerName: string,
  /** The day on which he began it, unless that is today. */
  since?: string | null,
): Promise<'back' | 'goOn' | 'restart'> {
  const begun = since ? `该拜访开始于${since}，还没有结束。` : '';
  return new Promise((answer) => {
    const back = () => answer('back');
    alertBox({
      title: '拜访确认',
      text: `您已经对客户：${customerName}进行拜访。${begun}您可以进行如下操作：1.继续拜访。2.结束上个拜访重新拜访。3.返回上一页。`,
      buttons: [
        { text: '继续拜访', bold: true, onPress: () => answer('goOn') },
        { text: '重新拜访', onPress: () => answer('restart') },
        { text: '返回上一页', onPress: back },
      ],
      onDismiss: back,
    });
  });
}
