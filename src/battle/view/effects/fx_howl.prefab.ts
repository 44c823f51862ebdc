import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_howl', 'crescent_purple');
