import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { row } from '../../ui/prefabs/layouts';
import { picture } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { rewardTrack } from '../../ui/prefabs/tracks';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { MarkItem } from './MarkItem';
import { MarkStrip } from './MarkStrip';

const STRIP_HIGH = 150;

/** A `MarkStrip`. */
export const markStrip = (name: string, width: number, props: NodeProps = {}): PrefabNode =>
  rewardTrack(
    name,
    { ...props, size: [width, STRIP_HIGH] },
    node(
      'milestone',
      { size: [0, STRIP_HIGH] },
      comp(MarkItem, { icon: ref('prize', ItemIcon), tick: ref('tick'), mark: ref('mark', GameLabel) }),
      itemIcon('prize', { at: [0, 14], scale: 0.8 }, { touchEnabled: true }),
      node('tick', { at: [26, -8], size: [44, 44] }, picture('ui/common/tick')),
      outlined('mark', '', { at: [0, -71], fontSize: 22 }),
    ),
    { type: MarkStrip },
  );

/** What a `FloatNumTip` borrows. */
export const floatNumber = (name: string): PrefabNode =>
  node(
    name,
    { active: false },
    row(4),
    node('combo', { size: [56, 56] }, picture('ui/common/star_gold')),
    outlined('points', '', { fontSize: 50 }),
  );
