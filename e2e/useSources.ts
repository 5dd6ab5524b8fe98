import { ensureBundler } from '../scripts/bundler';

export default ensureBundler;
