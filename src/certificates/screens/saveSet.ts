/*
 * Returns a save function for one partner type: it builds the body and posts it, or answers with
 * code 1 and `nothingToSave` without posting when there is no body.
 */
import type { Post } from '@/core/forms';
import { type PartnerCertificateSet, partnerSetBody, type SetForm } from '../rules/certificates';

export const nothingToSave = '没有找到要添加的证件，不能保存！';

/** The certificates of a supplier or customer. */
export const saveSet =
  (partnerType: number) => async (post: Post, form: SetForm, stored?: PartnerCertificateSet) => {
    const body = partnerSetBody(form, partnerType, stored);
    if (!body) return { code: 1, msg: nothingToSave };
    return post('/certificates/company/cert/partner/save', body);
  };
