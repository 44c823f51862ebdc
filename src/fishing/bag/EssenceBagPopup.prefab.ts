import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { EssenceInfoItem } from '../gear/EssenceInfoItem';
import { EssenceBagItem } from './EssenceBagItem';
import { foldedChoice } from './foldedChoicePrefab';

const WIDTH = 624;
const CELL = 116;

const worn = (name: string, at: readonly [number, number]): PrefabNode =>
  node(
    name,
    { at, size: [64, 28] },
    plate('ui/common/shade'),
    text(`${name}Text`, '已上阵', { fontSize: 20, color: GOLD }),
  );

const cell = node(
  'spirit',
  { size: [CELL, CELL] },
  comp(ScaleButton),
  comp(EssenceInfoItem, {
    frame: ref('cellFrame', GameSprite),
    icon: ref('cellIcon', GameSprite),
    wornMark: ref('cellWorn'),
  }),
  comp(EssenceBagItem, {
    info: ref('spirit', EssenceInfoItem),
    chosenMark: ref('cellChosen'),
    button: ref('spirit', ScaleButton),
  }),
  sprite('cellFrame', { size: [108, 108] }),
  sprite('cellIcon', { size: [86, 86] }),
  worn('cellWorn', [0, -38]),
  node('cellChosen', { size: [CELL, CELL] }, plate('ui/common/select_frame')),
);

export default popupFrame(
  'EssenceBagPopup',
  '精魄背包',
  [680, 1060],
  node(
    'chosen',
    { at: [0, 346], size: [WIDTH, 260] },
    plate('ui/common/panel'),
    comp(EssenceInfoItem, {
      frame: ref('chosenFrame', GameSprite),
      icon: ref('chosenIcon', GameSprite),
      nameLabel: ref('chosenName', GameLabel),
      ageLabel: ref('chosenAge', GameLabel),
      attrLabel: ref('chosenAttrs', GameLabel),
      speciesLabel: ref('chosenSpecies', GameLabel),
      wornMark: ref('chosenWorn'),
      wearerLabel: ref('chosenWearer', GameLabel),
    }),
    sprite('chosenFrame', { at: [-216, 22], size: [160, 160] }),
    sprite('chosenIcon', { at: [-216, 22], size: [128, 128] }),
    worn('chosenWorn', [-216, -40]),
    node(
      'speciesPlace',
      { at: [-216, -92] },
      text('chosenSpecies', '', { size: [176, 30], fontSize: 22, color: MUTED }),
    ),
    outlined('chosenName', '', { at: [-112, 86], size: [300, 40], fontSize: 32, ...left }),
    text('chosenAge', '', { at: [-112, 48], size: [300, 32], fontSize: 24, color: MUTED, ...left }),
    text('chosenAttrs', '', { at: [-112, -36], size: [240, 120], fontSize: 24, lineHeight: 32, color: GOLD, ...left }),
    text('chosenWearer', '', { at: [292, 86], size: [160, 36], fontSize: 24, ...right }),
    button('actionBtn', '', { at: [204, -72], size: [180, 72], fontSize: 28 }),
  ),
  text('countTitle', '容量', { at: [-300, 172], fontSize: 24, color: MUTED, ...left }),
  text('count', '', { at: [-240, 172], fontSize: 24, ...left }),
  scrollList(
    'spirits',
    { at: [0, -186], size: [WIDTH, 640] },
    { type: 'grid', spacingX: 10, spacingY: 10, paddingTop: 6 },
    cell,
    { itemClassName: 'EssenceBagItem', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '这里还没有精怪，去忘川引一只吧', { at: [0, -186], fontSize: 26, color: MUTED }),
  foldedChoice('kind', { at: [208, 172] }),
);
