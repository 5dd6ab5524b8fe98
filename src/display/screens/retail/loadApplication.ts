import { apiRequest } from '@/core/api';
import { scrollableAlert } from '@/core/ui';
import { withProgramme } from '../programmes/withProgramme';

export const loadApplication = (id: number) =>
  withProgramme(apiRequest('/display/apply/retail/detail', { id }), (words) =>
    scrollableAlert('警告', words),
  );
