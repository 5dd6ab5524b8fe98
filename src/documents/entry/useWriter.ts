import { useOnDevice } from '@/core/api';
import { useLogin } from '@/core/login';

/** The user who writes a document; without a network, the last one who signed in on this device. */
export function useWriter() {
  const onDevice = useOnDevice();
  return useLogin(({ login, offlineLogin }) => (onDevice ? offlineLogin : login));
}
