import { useEffect, useRef, useState } from 'react';
import { EmptyView } from '../../ui';
import { readFrame } from './decodeFrame';
import type { BarcodeScannerProps } from './scannerTypes';
import { useReadOnce } from './useReadOnce';

const pauseMs = 150;

function startCamera(video: HTMLVideoElement): Promise<MediaStream> {
  return navigator.mediaDevices
    .getUserMedia({ video: { facingMode: 'environment', width: { ideal: 1280 } } })
    .then(async (stream) => {
      video.srcObject = stream;
      await video.play();
      return stream;
    });
}

/** The browser's scanner: the camera's picture, decoded several times a second. */
export default function VideoScanner({ active, torch = false, onScan }: BarcodeScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [stream, setStream] = useState<MediaStream | 'failed'>();
  const read = useReadOnce(active, onScan);

  useEffect(() => {
    if (!video.current) return;
    let left = false;
    const stop = (camera: MediaStream) => {
      for (const track of camera.getTracks()) track.stop();
    };
    const starting = startCamera(video.current);
    starting.then(
      (camera) => (left ? stop(camera) : setStream(camera)),
      () => setStream('failed'),
    );
    return () => {
      left = true;
      starting.then(stop, () => {});
    };
  }, []);

  useEffect(() => {
    if (!active || !(stream instanceof MediaStream)) return;
    let running = true;
    const look = async () => {
      while (running && video.current) {
        read(await readFrame(video.current).catch(() => ''));
        await new Promise((resolve) => setTimeout(resolve, pauseMs));
      }
    };
    void look();
    return () => {
      running = false;
    };
  }, [active, stream, read]);

  useEffect(() => {
    if (!(stream instanceof MediaStream)) return;
    // Not every camera has a light, and the type of the constraint is not in the browser's standard yet.
    const light = { advanced: [{ torch }] } as unknown as MediaTrackConstraints;
    stream
      .getVideoTracks()[0]
      ?.applyConstraints(light)
      .catch(() => {});
  }, [torch, stream]);

  if (stream === 'failed') return <EmptyView title="浏览器无法打开摄像头，请检查权限或改用手动输入" />;
  return (
    <video
      ref={video}
      muted
      playsInline
      aria-label="摄像头画面"
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
