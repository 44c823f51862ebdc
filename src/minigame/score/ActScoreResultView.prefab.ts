import { resultWindow } from '../panel/resultPrefab';

export default resultWindow('ActScoreResultView');
