export { FormPage } from './FormPage';
export { StoredRecord } from './StoredRecord';
export { useDraft } from './useDraft';
export { type Fields, type TextName, useFields } from './useFields';
export { useInputs } from './useInputs';
export { type Lock, useLock } from './useLock';
export { type RecordState, useRecord } from './useRecord';
export { type Check, type SubmitConfig, useSubmit } from './useSubmit';
