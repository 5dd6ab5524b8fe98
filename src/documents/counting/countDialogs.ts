import { confirm, scrollableAlert } from '@/core/ui';

export const warn = (text: string) => scrollableAlert('警告', text);

export const confirmEnd = () => confirm({ title: '提示', text: '确认要完成盘点么？提交后不能再修改' });
