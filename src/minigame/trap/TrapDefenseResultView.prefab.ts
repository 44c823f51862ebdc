/*
 * Hands a main button and a skip button to the shared result window.
 */
import { button } from '../../ui/prefabs/buttons';
import { resultWindow } from '../panel/resultPrefab';

export default resultWindow(
  'TrapDefenseResultView',
  button('mainBtn', '', { size: [260, 80], fontSize: 32 }),
  button('passBtn', '跳过', { color: 'blue' }),
);
