import { VisitLineList } from './VisitLineList';

export default function VisitLineSelectScreen() {
  return <VisitLineList />;
}
