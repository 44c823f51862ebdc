import { node, type PrefabNode, ref } from '../../../engine/prefab';
import { MUTED } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { text } from '../../../ui/prefabs/texts';
import { CARD, talentCard } from './talentCardPrefab';

const GAP = 8;
const WIDTH = 3 * CARD[0] + 2 * GAP;

/** For `fillTalents`. */
export function talentList(name: string): PrefabNode {
  const cards = scrollList(
    name,
    { size: [WIDTH, CARD[1]] },
    { type: 'grid', spacingX: GAP, spacingY: GAP },
    talentCard('card'),
    { itemClassName: 'CanyonBuffItem', alignCenter: true, emptyTip: ref('emptyTip') },
  );
  cards.components.push(fill());
  return node(
    'talentPlace',
    { size: [WIDTH, CARD[1]] },
    cards,
    text('emptyTip', '暂无数据', { fontSize: 26, color: MUTED }),
  );
}
