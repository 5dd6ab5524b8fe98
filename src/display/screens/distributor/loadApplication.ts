import { apiRequest } from '@/core/api';
import { toast } from '@/core/ui';
import { withProgramme } from '../programmes/withProgramme';

export const loadApplication = (id: number) =>
  withProgramme(apiRequest('/display/apply/distributor/add/view/info', id), (words) => toast.fail(words));
