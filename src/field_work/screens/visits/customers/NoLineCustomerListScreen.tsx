import { NoLineCustomerList } from './NoLineCustomerList';

export default function NoLineCustomerListScreen() {
  return <NoLineCustomerList />;
}
