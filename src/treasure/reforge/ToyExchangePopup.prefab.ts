import { ResPath } from '../../core/res/ResPath';
import { comp, node, ref } from '../../engine/prefab';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { costButton, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { ToyChoiceSlotItem } from './ToyChoiceSlotItem';

const SLOT = [304, 58] as const;

const slot = (name: string) =>
  node(
    name,
    { size: SLOT },
    plate('ui/common/row'),
    comp(ToyChoiceSlotItem, {
      touchable: true,
      nameLabel: ref(`${name}Name`, GameLabel),
      valueLabel: ref(`${name}Value`, GameLabel),
      noteLabel: ref(`${name}Note`, GameLabel),
      box: ref(`${name}Box`),
      tick: ref(`${name}Tick`),
    }),
    text(`${name}Name`, '', { at: [-138, 0], size: [110, 36], fontSize: 24, ...left }),
    text(`${name}Value`, '', { at: [88, 0], size: [110, 36], fontSize: 24, ...right }),
    text(`${name}Note`, '', { at: [-138, 0], fontSize: 22, color: MUTED, ...left }),
    node(
      `${name}Box`,
      { at: [120, 0], scale: 0.85 },
      picture('ui/common/checkbox'),
      node(`${name}Tick`, picture('ui/common/tick')),
    ),
  );

/** A `ToyExchangeSide`. */
const side = (name: string, x: number) =>
  panel(
    name,
    { at: [x, 78], size: [324, 590] },
    node(
      'toyBtn',
      { at: [0, 204], size: [132, 132] },
      plate('ui/common/cell_empty'),
      comp(ScaleButton),
      node('add', picture('ui/common/btn_add')),
      itemIcon('toyItem', { scale: 1.2 }, { showNum: false, showLevel: false }),
    ),
    outlined('toyName', '', { at: [0, 112], fontSize: 26 }),
    layoutList(
      'slots',
      { at: [0, 82], size: [SLOT[0], 0], anchor: [0.5, 1] },
      { type: 'vertical', spacingY: 4 },
      slot(`${name}Slot`),
    ),
    text('count', '', { at: [0, -262], fontSize: 24, color: GOLD }),
  );

export default popupFrame(
  'ToyExchangePopup',
  '属性置换',
  [710, 880],
  side('left', -168),
  side('right', 168),
  node('arrows', { at: [0, 282] }, picture('ui/icon/refresh')),
  text('hint', '', { at: [0, -252], fontSize: 24, color: MUTED }),
  costButton('exchangeBtn', '置 换', { at: [0, -340], size: [240, 96], color: 'green', fontSize: 28 }),
  iconButton('helpBtn', 'ui/common/btn_help', { at: [-300, -380] }),
  node(
    'success',
    { active: false, at: [0, 78], scale: 1.8 },
    comp(SpinePlayer, { source: ResPath.effectPath('exchange_burst_gold') }),
  ),
  outlined('successText', '置换成功', { at: [0, 78], fontSize: 48, color: GOLD, opacity: 0 }),
);
