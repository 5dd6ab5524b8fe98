import { toast } from '../ui/overlay/toast';

/** A page can't close a tab that the user opened himself. */
export function exitApp(): void {
  toast.info('请直接关闭此页面');
}
