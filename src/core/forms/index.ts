export { useDraft } from './useDraft';
export { type Lock, useLock } from './useLock';
export { type RecordState, useRecord } from './useRecord';
export { type Check, type SubmitConfig, useSubmit } from './useSubmit';
