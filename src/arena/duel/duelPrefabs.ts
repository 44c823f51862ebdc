import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { button, sideButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { GOLD, MUTED, PALE } from '../../ui/prefabs/colors';
import { panel, titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { FadeTransition } from '../../ui/view/transitions/FadeTransition';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { DuelRivalItem } from './DuelRivalItem';

const ROW = [680, 106] as const;
/** Above and below the list. */
const HEAD = 206;
const FOOT = 232;

const rival = node(
  'rival',
  { size: ROW },
  plate('ui/common/row'),
  comp(FadeTransition),
  comp(DuelRivalItem, {
    head: ref('rivalHead', HeadIconComponent),
    place: ref('rivalPlace', GameLabel),
    nameTxt: ref('rivalName', GameLabel),
    power: ref('rivalPower', GameLabel),
    grade: ref('rivalGrade', GameLabel),
    fightBtn: ref('fightBtn', ColorBtn),
  }),
  outlined('rivalPlace', '', { at: [-300, 0], size: [64, 40], fontSize: 28 }),
  headIcon('rivalHead', { at: [-218, 0], scale: 0.76 }),
  text('rivalName', '', { at: [-164, 20], size: [212, 34], fontSize: 26, ...left }),
  text('rivalPower', '', { at: [-164, -20], size: [212, 28], fontSize: 21, color: MUTED, ...left }),
  text('gradeCaption', '积分', { at: [104, 22], fontSize: 20, color: MUTED }),
  text('rivalGrade', '', { at: [104, -14], size: [104, 38], fontSize: 30, color: GOLD }),
  button('fightBtn', '', { at: [250, 0], size: [158, 66], fontSize: 26 }),
);

interface Contents {
  title: string;
  /** Beside the button for other rivals: what challenges cost. */
  price: PrefabNode;
  /** Between the list and the buttons. */
  note?: PrefabNode;
  buttons?: PrefabNode[];
}

/** A `DuelPanel`. */
export function duelPanel(name: string, { title, price, note, buttons = [] }: Contents): PrefabNode {
  const rivals = scrollList('rivals', { size: [ROW[0], 700] }, { type: 'vertical', spacingY: 6 }, rival, {
    itemClassName: 'DuelRivalItem',
    playAppear: true,
    appearInterval: 0.04,
    emptyTip: ref('emptyTip'),
  });
  rivals.components.push(fill({ top: HEAD, bottom: FOOT, centerX: 0 }));
  return node(
    name,
    { size: [720, 1150] },
    fill(),
    node('head', { size: [420, 76] }, fill({ top: 4, centerX: 0 }), titleBar(title)),
    node(
      'self',
      { size: [ROW[0], 106] },
      fill({ top: 90, centerX: 0 }),
      panel(
        'own',
        { size: [ROW[0], 106] },
        outlined('ownRank', '', { at: [-310, 20], size: [330, 40], fontSize: 30, color: GOLD, ...left }),
        text('ownPower', '', { at: [-310, -24], size: [330, 32], fontSize: 24, color: PALE, ...left }),
        text('ownCaption', '积分', { at: [230, 26], fontSize: 22, color: MUTED }),
        outlined('ownGrade', '', { at: [230, -14], size: [180, 52], fontSize: 44, color: GOLD }),
      ),
    ),
    rivals,
    outlined('emptyTip', '暂无对手', { fontSize: 28 }),
    node(
      'foot',
      { size: [ROW[0], note ? 124 : 92] },
      fill({ bottom: note ? 110 : 142, centerX: 0 }),
      plate('ui/common/shade'),
    ),
    node(
      'choices',
      { size: [ROW[0], 72] },
      fill({ bottom: 152, centerX: 0 }),
      node('price', { at: [-220, 0] }, price),
      button('refreshBtn', '刷 新', { color: 'blue' }),
      checkBox('skip', '跳过战斗', { at: [232, 0], color: PALE }),
    ),
    node('note', { size: [ROW[0], 32] }, fill({ bottom: 116, centerX: 0 }), ...(note ? [note] : [])),
    node(
      'ways',
      { size: [0, 96] },
      fill({ bottom: 10, centerX: 0 }),
      row(14),
      sideButton('rank', '排行', 'icon/rank'),
      sideButton('reward', '奖励', 'icon/gift'),
      sideButton('record', '记录', 'icon/scroll'),
      sideButton('help', '说明', 'icon/info'),
      ...buttons,
    ),
  );
}
