import { runePicker } from './runePickPrefab';

export default runePicker('RuneCombineTargetView', '放入符文');
