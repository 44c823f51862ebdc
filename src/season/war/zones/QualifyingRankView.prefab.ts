import { comp, type NodeProps, node, type PrefabNode, ref } from '../../../engine/prefab';
import { RankItem } from '../../../ui/common/rank/RankItem';
import { emptyTip, PANEL, panelTitle, rankList, rankRow } from '../../../ui/common/rank/rankPrefabs';
import { sprite } from '../../../ui/prefabs/pictures';
import { QualifyingTierBadge } from '../tier/QualifyingTierBadge';
import { tierBadge } from '../tier/tierBadgePrefab';
import { QualifyingRankItem } from './QualifyingRankItem';

/** A usual row with an emblem on it. */
function row(name: string, props?: NodeProps, picture?: string): PrefabNode {
  const { components, children, ...rest } = rankRow(name, props, picture);
  const badge = ref(`${name}Badge`, QualifyingTierBadge);
  return {
    ...rest,
    components: components.map(part =>
      part.cls === RankItem ? comp(QualifyingRankItem, { ...part.fields, badge }) : part,
    ),
    children: [...children, tierBadge(`${name}Badge`, { at: [126, 0], scale: 0.36 })],
  };
}

export default node(
  'QualifyingRankView',
  { size: PANEL },
  sprite('banner', { at: [0, 396], size: [616, 104] }),
  panelTitle(396),
  rankList(334, 664, row('cell'), 'QualifyingRankItem', true),
  emptyTip(0),
  row('selfRow', { at: [0, -396], active: false }, 'ui/common/row_selected'),
);
