import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_claw', 'claw_red', { scale: 0.7 });
