import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_comet', 'bolt_orange', { scale: 1.2 });
