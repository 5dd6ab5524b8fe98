import { apiRequest, type ReplyOf } from '@/core/api';
import { ofOneUser } from '@/core/storage';

type Answer = { code: number; msg?: string; item: ReplyOf<'/common/warehouse/access/list'> };

let ofUser: { last?: Answer } = {};
ofOneUser(() => {
  ofUser = {};
});

/** A user with no warehouse of his own sees the stock of all. */
async function ask(): Promise<Answer> {
  const { item = [], code, msg } = await apiRequest('/common/warehouse/access/list', {});
  return { code, msg, item };
}

/**
 * The warehouses whose stock the user may see. They hardly ever change and the first rows wait for them, so those of the
 * last opening serve at once, and the new answer the next one.
 */
export async function loadWarehouses(): Promise<Answer> {
  // An answer that comes after a change of users goes to what was the last one's.
  const known = ofUser;
  const { last } = known;
  const asked = ask().then((answer) => {
    if (answer.code === 0) known.last = answer;
    return answer;
  });
  return last ?? asked;
}
