import { readProduceDate } from './dates';
import { toast } from './ui';

/** Cleans the text of a production-date field and tells the user when it is no date. */
export function getProduceDate(typed: string | null | undefined, message?: string, format?: string): string {
  const { text, error } = readProduceDate(typed, message, format);
  if (error) toast.fail(error, 2000);
  return text;
}
