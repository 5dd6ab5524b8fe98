export { ScopedSearch, type SearchScope } from './screens/search/ScopedSearch';
