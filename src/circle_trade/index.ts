export { useUnreadAnnouncements } from './screens/announcements/useUnreadAnnouncements';
