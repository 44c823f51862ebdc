import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_fireball', 'orb_orange', { scale: 0.9 });
