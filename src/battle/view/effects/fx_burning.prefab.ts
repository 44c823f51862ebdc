import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_burning', 'flames_red', { scale: 0.6 }, 'loop');
