import { Component, type ReactNode } from 'react';

interface Props {
  children: ReactNode;
  /** Shown in place of the children; `retry` starts them anew. */
  instead: (retry: () => void) => ReactNode;
  onFault?: () => void;
}

/** Keeps a fault in one part of the client from taking everything around it off the screen. */
export class FaultBoundary extends Component<Props, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override componentDidCatch() {
    this.props.onFault?.();
  }

  override render() {
    const { children, instead } = this.props;
    return this.state.broken ? instead(() => this.setState({ broken: false })) : children;
  }
}
