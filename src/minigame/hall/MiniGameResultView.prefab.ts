import { button } from '../../ui/prefabs/buttons';
import { resultWindow } from '../panel/resultPrefab';

export default resultWindow('MiniGameResultView', button('againBtn', '再来一次', { size: [240, 80] }));
