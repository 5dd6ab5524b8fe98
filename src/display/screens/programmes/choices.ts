import type { Ask } from '@/core/api';

const activities = (customerType: 1 | 2) => (ask: Ask) =>
  ask('/display/name/list', { customerType, displayName: null });

const workers = (ask: Ask) =>
  ask('/common/company/worker/list/by/jobtitle/type', { jobTitleType: -1, keyword: '' });

/** The lists behind an application, for `useLookups`. */
export const distributorChoices = { activities: activities(1), workers };
export const storeChoices = { activities: activities(2), workers };
