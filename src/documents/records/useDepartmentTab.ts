import { companyHas, getSalesDeparts } from '@/core/company';
import { useLogin } from '@/core/login';
import type { FilterTabDef } from '@/core/pickers';

/** The filter tab of the sales departments, where the company and the user have one. */
export function useDepartmentTab(): readonly FilterTabDef<'营销部门'>[] {
  const allData = useLogin(({ login }) => login.allData);
  if (!allData || !companyHas('saleDepartment')) return [];
  return [{ title: '营销部门', dataFormat: ['name', 'id'], choices: getSalesDeparts() }];
}
