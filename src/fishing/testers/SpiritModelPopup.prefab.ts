import { comp, node, ref } from '../../engine/prefab';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { SpiritSpineComponent } from '../SpiritSpineComponent';
import { SpiritModelItem } from './SpiritModelItem';

const CELL = [190, 260] as const;

const cell = node(
  'spirit',
  { size: CELL },
  plate('ui/common/panel'),
  comp(SpiritModelItem, {
    model: ref('model', SpiritSpineComponent),
    icon: ref('spiritIcon', GameSprite),
    nameLabel: ref('spiritName', GameLabel),
  }),
  node('model', { at: [0, -70], size: [200, 200], scale: 0.6 }, comp(SpinePlayer), comp(SpiritSpineComponent)),
  sprite('spiritIcon', { at: [-62, 96], size: [52, 52] }),
  text('spiritName', '', { at: [0, -106], size: [170, 32], fontSize: 22 }),
);

export default popupFrame(
  'SpiritModelPopup',
  '精怪模型',
  [660, 1000],
  scrollList('spirits', { at: [0, -20], size: [600, 880] }, { type: 'grid', spacingX: 10, spacingY: 10 }, cell, {
    itemClassName: 'SpiritModelItem',
  }),
);
