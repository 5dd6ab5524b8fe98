export { FormPage } from './FormPage';
export { notSent, type Post } from './postNew';
export { StoredRecord } from './StoredRecord';
export { type Draft, useDraft } from './useDraft';
export { type Fields, type TextName, useFields } from './useFields';
export { useInputs } from './useInputs';
export { type Lock, useLock } from './useLock';
export { type RecordState, useRecord } from './useRecord';
export { type Check, type SubmitConfig, useSubmit } from './useSubmit';
