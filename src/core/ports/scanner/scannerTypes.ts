export interface BarcodeScannerProps {
  /** Nothing is read while false; the picture stays. */
  active: boolean;
  torch?: boolean;
  /** One call per code that comes into view. */
  onScan: (text: string) => void;
}
