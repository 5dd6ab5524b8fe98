import { printerStorageName } from '@/core/constants';
import { openAppSettings, type PrinterDevice, printerPort } from '@/core/ports';
import { storage } from '@/core/storage';
import { alertBox, scrollableAlert, toast } from '@/core/ui';
import { type Slice, slices } from '../rules/slices';
import { inTime } from './inTime';
import { inTurn } from './inTurn';
import { PrinterError, transmit } from './transmit';

/** Without the permission, the user learns where to give it. */
export async function mayUseBluetooth(refusal = '没有蓝牙权限，请先设置蓝牙权限！'): Promise<boolean> {
  if (await printerPort.askPermission()) return true;
  scrollableAlert('提示', refusal, [
    { text: '取消' },
    { text: '去设置', onPress: () => void openAppSettings() },
  ]);
  return false;
}

/** The printers that the device is paired with, or nothing after telling the user why. */
export async function initBluetooth(): Promise<PrinterDevice[] | undefined> {
  if (printerPort.obstacle) alertBox({ title: printerPort.obstacle });
  else if (!(await printerPort.isAvailable())) alertBox({ title: '您的设备不支持蓝牙!' });
  else if (!(await printerPort.isEnabled())) alertBox({ title: '请确保您的蓝牙打开并已经配对打印机!' });
  else return (await printerPort.bondedDevices()).map(inTime);
  return undefined;
}

type Plan = (connected: boolean) => readonly Slice[];

async function print(plan: Plan): Promise<boolean> {
  const name = await storage.get(printerStorageName);
  if (!name) throw new PrinterError('请先选择蓝牙打印机');
  if (!(await mayUseBluetooth())) return false;
  const devices = await initBluetooth();
  if (!devices) return false;
  const device = devices.find((bonded) => bonded.name === name);
  if (!device) throw new PrinterError('请确保打印机开机状态!');
  await transmit(device, plan);
  return true;
}

async function send(plan: Plan): Promise<boolean> {
  const printed = toast.loading('正在打印中...');
  try {
    return await inTurn(() => print(plan));
  } catch (error) {
    if (!(error instanceof PrinterError)) console.warn('printer', error);
    alertBox({ title: error instanceof PrinterError ? error.message : '打印出错!' });
    return false;
  } finally {
    printed();
  }
}

/** Sends a ticket in one piece; true once the printer has taken it. */
export function printData(buffer: Uint8Array<ArrayBuffer>): Promise<boolean> {
  return send(() => [{ bytes: buffer, pause: 0 }]);
}

/** Sends a ticket as fast as a cheap printer prints; true once it has taken all of it. */
export function printLargeData(buffer: Uint8Array<ArrayBuffer>): Promise<boolean> {
  return send((connected) => slices(buffer, connected));
}
