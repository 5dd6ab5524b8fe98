/** Started by the phone's background service by its name; it has nothing to do but say so. */
export async function MonitorLocationTask(): Promise<void> {
  console.log('MonitorLocation');
}
