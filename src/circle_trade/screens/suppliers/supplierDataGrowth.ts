/** What a supplier holds for its customer comes ten rows at a time, whatever the service counts. */
export const supplierDataGrowth = { start: 10, step: 10, growOn: 'both', growWhile: 'always' } as const;
