/** The answers to a question that records keep as 1 or 0. */
export const yesNo = [
  { value: 1, label: '是' },
  { value: 0, label: '否' },
];

export const yesOrNo = (value: number | undefined) => (value === 1 ? '是' : '否');
