/** Some lists name their records after the supplier. */
export function nameOrSupplier({ name, supplierName }: { name?: string; supplierName?: string }): string {
  return name || supplierName || '';
}
