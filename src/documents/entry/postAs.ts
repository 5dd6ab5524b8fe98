import type { ApiResult, BodyOf, PostingPath, ReplyOf } from '@/core/api';
import type { Post } from '@/core/forms';

/** A document is kept for now, or audited as soon as it is written. */
export type SavedAs = 'kept' | 'audited';

/**
 * An audit moves goods and money: after a lost answer it is never sent again without asking, not even that of a stored
 * document, which may be kept again at any time.
 */
export const postAs = <P extends PostingPath>(
  post: Post,
  as: SavedAs,
  paths: Record<SavedAs, P>,
  body: BodyOf<P>,
): Promise<ApiResult<ReplyOf<P>>> =>
  as === 'audited' ? post(paths.audited, body, true) : post(paths.kept, body);
