/*
 * Keeps the state behind the printer settings: which printers are paired, which one is current and
 * whether it is connected. On opening, it asks for permission, lists the paired printers and
 * connects to the stored one; on leaving, it disconnects every printer it has held. Connecting,
 * writing and disconnecting go through inTurn, the queue for the printer's one connection. The
 * actions share one wrapper that shows a loading toast and logs errors.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { printerStorageName, printerTypeStorageName } from '@/core/constants';
import { useLock } from '@/core/forms';
import { type PrinterDevice, printerPort } from '@/core/ports';
import { inBackground, storage } from '@/core/storage';
import { alertBox, toast } from '@/core/ui';
import { inTurn } from '../service/inTurn';
import { initBluetooth, mayUseBluetooth, printData } from '../service/printerService';
import { loadTickets, printTicket } from '../service/printTicket';

/** Classic Bluetooth is the only kind that the client speaks; older installations may have stored another. */
async function isClassic(): Promise<boolean> {
  // With nothing stored, the answer is already yes, so writing the default needn't be waited for.
  const kind = await storage.get(printerTypeStorageName);
  if (!kind) inBackground(storage.set(printerTypeStorageName, 'classic'));
  return kind !== 'BLE';
}

/**
 * Keeps a connection that is already open and answers whether there is one in the end.
 */
const connect = async (device: PrinterDevice) => (await device.isConnected()) || device.connect();

async function disconnect(device: PrinterDevice): Promise<void> {
  if (await device.isConnected()) await device.disconnect();
}

/** The paired printers, the chosen one and its connection, which lasts as long as the screen. */
export function usePrinter() {
  const [devices, setDevices] = useState<readonly PrinterDevice[]>([]);
  const [current, setCurrent] = useState<PrinterDevice>();
  const [connected, setConnected] = useState(false);
  /** All that became current while the screen was open: a printer that is left connected serves nobody else. */
  const held = useRef(new Set<PrinterDevice>());
  const lock = useLock();

  // Errors end here as a warning, and the toast is taken away after success and failure alike, so
  // callers needn't catch anything.
  const run = (task: () => Promise<unknown>) =>
    lock.run(async () => {
      const done = toast.loading();
      await task()
        .catch((error) => console.warn('printer', error))
        .finally(done);
    });

  // Must stay the same function between renders: the effect below depends on it, and a new one
  // would run the cleanup and cut the connection while the screen is still open.
  const hold = useCallback((device: PrinterDevice) => {
    held.current.add(device);
    setCurrent(device);
  }, []);

  useEffect(() => {
    // This is the set itself, not a copy, so printers chosen later are disconnected too.
    const ours = held.current;
    let left = false;
    const open = async () => {
      if (printerPort.obstacle || !(await printerPort.askPermission())) return;
      if (!(await isClassic())) {
        alertBox({ title: '暂不支持BLE蓝牙通信' });
        return;
      }
      const bonded = (await initBluetooth()) ?? [];
      const name = await storage.get(printerStorageName);
      // Printers are recognised by name, as that is what choose stores.
      const chosen = bonded.find((device) => device.name === name);
      // The screen may have closed during the waits above; connecting now would leave a printer
      // that no cleanup releases.
      if (left) return;
      setDevices(bonded);
      if (!chosen) return;
      // Held before connecting: if the screen closes meanwhile, the cleanup waits its turn and
      // then disconnects this printer as well.
      hold(chosen);
      setConnected(await inTurn(() => connect(chosen)));
    };
    open().catch((error) => console.warn('printer', error));
    return () => {
      left = true;
      void inTurn(() => Promise.all([...ours].map(disconnect)));
    };
  }, [hold]);

  const toggle = () =>
    run(async () => {
      if (!current) return;
      if (connected) {
        await inTurn(() => disconnect(current));
        setConnected(false);
      } else if (await mayUseBluetooth()) {
        const opened = await inTurn(() => connect(current));
        setConnected(opened);
        if (!opened) alertBox({ title: '无法连接打印机' });
      }
    });

  const choose = (device: PrinterDevice) =>
    run(async () => {
      if (await device.isConnected()) {
        alertBox({ title: '设备已经连接!' });
      } else if (await inTurn(() => device.connect())) {
        // Only a printer that has accepted the connection becomes current and is stored, so a
        // failed attempt leaves the earlier choice in place.
        hold(device);
        setConnected(true);
        await storage.set(printerStorageName, device.name);
      } else {
        alertBox({ title: '设备无法连接，请重试!' });
      }
    });

  const search = () =>
    run(async () => {
      if (!(await mayUseBluetooth('没有查找附近设备权限，请先设置！'))) return;
      await printerPort.addDevice?.();
      const bonded = await initBluetooth();
      // Without an answer the list stays as it was.
      if (bonded) setDevices(bonded);
    });

  /** Prints over the connection of this screen. */
  const printHere = () =>
    run(async () => {
      // No connection can be made here, so the test ticket takes the general way through
      // printTicket.
      if (printerPort.obstacle) {
        await printTicket(({ printTest }) => printTest({ fed: true }));
        return;
      }
      if (!(await mayUseBluetooth())) return;
      if (!current) {
        alertBox({ title: '请先选择打印机!' });
        return;
      }
      // The ticket code is loaded first, so that a failed load doesn't open a connection for
      // nothing.
      const { printTest } = await loadTickets();
      const opened = await inTurn(() => connect(current));
      setConnected(opened);
      if (!opened) alertBox({ title: '无法连接打印机' });
      else if (!(await inTurn(() => current.write(printTest({ fed: true })))))
        alertBox({ title: '打印出错!' });
    });

  /** Prints as documents do: over a connection of its own, to the printer that was stored. */
  const printAlone = () =>
    run(async () => {
      if (!(await mayUseBluetooth())) return;
      await printTicket(({ printTest }) => printTest({ fed: false }), printData);
      // Printing alone may have changed the connection, so the device is asked again; without a
      // current printer the state is not connected.
      setConnected((await current?.isConnected()) ?? false);
    });

  return { devices, current, connected, toggle, choose, search, printHere, printAlone };
}
