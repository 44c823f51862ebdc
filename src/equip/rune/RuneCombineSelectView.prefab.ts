import { runePicker } from './runePickPrefab';

export default runePicker('RuneCombineSelectView', '选择符文');
