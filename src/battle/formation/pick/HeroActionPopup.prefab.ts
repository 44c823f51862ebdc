/*
 * Lays out a popup with a named hero, a tip that starts empty, and two buttons side by side below:
 * take the hero off, or change it.
 */
import { button } from '../../../ui/prefabs/buttons';
import { popupFrame } from '../../../ui/prefabs/frames';
import { text } from '../../../ui/prefabs/texts';
import { namedHero } from './namedHeroPrefab';

export default popupFrame(
  'HeroActionPopup',
  '调整阵容',
  [560, 430],
  namedHero('hero', { at: [0, 80] }),
  text('tip', '', { at: [0, -58], size: [500, 36], fontSize: 26 }),
  button('removeBtn', '下 阵', { at: [-120, -140], color: 'blue' }),
  button('replaceBtn', '更 换', { at: [120, -140] }),
);
