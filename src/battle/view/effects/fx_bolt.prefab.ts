import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_bolt', 'bolt_cyan', { scale: 0.6 });
