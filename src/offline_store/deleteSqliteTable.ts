/** Empties every offline table and keeps the tables. What can't be deleted stays without a word. */
export async function deleteSqliteTable(): Promise<void> {
  try {
    const { emptyDatabase } = await import('@/core/ports/database');
    await emptyDatabase();
  } catch (error) {
    console.warn('offline data', error);
  }
}
