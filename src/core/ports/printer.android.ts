import { PermissionsAndroid, Platform } from 'react-native';
import { classicBluetoothConnectionOptions } from '../constants';
import type { PrinterPort } from './printer';

export type { PrinterDevice, PrinterPort } from './printer';

const { ACCESS_FINE_LOCATION, BLUETOOTH_ADVERTISE, BLUETOOTH_CONNECT, BLUETOOTH_SCAN } =
  PermissionsAndroid.PERMISSIONS;

const android12 = 31;
const permissions =
  Number(Platform.Version) >= android12
    ? [BLUETOOTH_CONNECT, BLUETOOTH_ADVERTISE, BLUETOOTH_SCAN]
    : [ACCESS_FINE_LOCATION];

/** The library reads these spellings too, but does not declare them. */
const options: object = classicBluetoothConnectionOptions;

const bluetooth = async () => (await import('react-native-bluetooth-classic')).default;

function answered(work: Promise<boolean>): Promise<boolean> {
  return work.catch((error) => {
    console.warn('printer', error);
    return false;
  });
}

const hexOf = (bytes: Uint8Array) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

export const printerPort: PrinterPort = {
  obstacle: '',
  async askPermission() {
    const answers = await PermissionsAndroid.requestMultiple(permissions);
    return permissions.every((permission) => answers[permission] === PermissionsAndroid.RESULTS.GRANTED);
  },
  isAvailable: () => answered(bluetooth().then((adapter) => adapter.isBluetoothAvailable())),
  isEnabled: () => answered(bluetooth().then((adapter) => adapter.isBluetoothEnabled())),
  async bondedDevices() {
    const devices = await (await bluetooth()).getBondedDevices();
    return devices.map((device) => ({
      id: device.id,
      name: device.name,
      isConnected: () => answered(device.isConnected()),
      connect: () => answered(device.connect(options)),
      // As bytes: the library would turn a text into UTF-8.
      write: (bytes) => answered(device.write(hexOf(bytes), 'hex')),
      disconnect: () => answered(device.disconnect()),
    }));
  },
};
