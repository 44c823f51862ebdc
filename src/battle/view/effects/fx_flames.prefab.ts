import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_flames', 'flames_orange');
