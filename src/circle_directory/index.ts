export { ArticlePage } from './screens/portal/ArticlePage';
export { ScopedSearch, type SearchScope } from './screens/search/ScopedSearch';
