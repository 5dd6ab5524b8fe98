import { apiRequest } from '@/core/api';
import { type FilterTabDef, searchedTab } from '@/core/pickers';

export const staffTab = <const Title extends string>(title: Title, jobTitleType?: -1) =>
  searchedTab(title, (keyword) => apiRequest('/common/company/worker/list', { jobTitleType, keyword }));

export const cashAccountTab: FilterTabDef<'账户简称'> = {
  title: '账户简称',
  dataFormat: ['shortName', 'id'],
  multiple: false,
  load: () => apiRequest('/common/company/cash/account/list', {}),
};
