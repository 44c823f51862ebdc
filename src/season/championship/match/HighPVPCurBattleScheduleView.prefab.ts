import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, right } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { HighPVPCurBattleScheduleItemComp } from './HighPVPCurBattleScheduleItemComp';

const WIDTH = 680;

const evening = (name: string, height: number, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [WIDTH, height], ...props },
    plate('ui/common/row'),
    comp(ScaleButton),
    comp(HighPVPCurBattleScheduleItemComp, {
      nameLb: ref(`${name}Name`, GameLabel),
      stateLb: ref(`${name}State`, GameLabel),
      dateLb: ref(`${name}Date`, GameLabel),
      bg: ref(`${name}Bg`, GameSprite),
    }),
    sprite(`${name}Bg`, { size: [WIDTH - 12, height - 12] }),
    outlined(`${name}Name`, '', { at: [-300, 0], fontSize: 36, color: GOLD, ...left }),
    outlined(`${name}Date`, '', { at: [300, 20], fontSize: 24, ...right }),
    outlined(`${name}State`, '', { at: [300, -18], fontSize: 26, ...right }),
  );

const others = scrollList(
  'list',
  { at: [0, -148], size: [WIDTH, 590] },
  { type: 'vertical', spacingY: 8 },
  evening('evening', 110),
  { itemClassName: 'HighPVPCurBattleScheduleItemComp' },
);
others.components.push(fill({ top: 296, bottom: 0, centerX: 0 }));

export default node(
  'HighPVPCurBattleScheduleView',
  { size: [720, 886] },
  fill(),
  node(
    'next',
    { size: [WIDTH, 240] },
    fill({ top: 0 }),
    outlined('nextTitle', '当前赛程', { at: [0, 96], fontSize: 28 }),
    outlined('pause', '', { at: [0, -16], fontSize: 26 }),
    evening('Node', 180, { at: [0, -16] }),
  ),
  node('choose', { size: [WIDTH, 40] }, fill({ top: 248 }), outlined('chooseTitle', '选择赛程观看', { fontSize: 28 })),
  others,
);
