import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_quake', 'quake_brown');
