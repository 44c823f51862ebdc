import { comp, node, ref } from '../../engine/prefab';
import { LimitValueRow } from '../../ui/common/attr/LimitValueRow';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { glanceFrame } from '../../ui/prefabs/frames';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';

const WIDTH = 500;

const limit = node(
  'limit',
  { size: [WIDTH, 46] },
  plate('ui/common/shade'),
  comp(LimitValueRow, {
    nameLabel: ref('limitName', GameLabel),
    valueLabel: ref('limitValue', GameLabel),
    suffixLabel: ref('limitCap', GameLabel),
  }),
  text('limitName', '', { at: [16 - WIDTH / 2, 0], size: [170, 40], fontSize: 26, ...left }),
  text('limitValue', '', { at: [-50, 0], size: [130, 40], fontSize: 26, color: GOLD, ...left }),
  text('limitCap', '', { at: [WIDTH / 2 - 16, 0], anchor: [1, 0.5], fontSize: 22, color: MUTED }),
);

export default glanceFrame(
  'HeroPotentialLimitView',
  '潜能',
  { width: WIDTH + 80, spacing: 16 },
  text('levelLabel', '', { fontSize: 28, color: GOLD }),
  layoutList('limits', { size: [WIDTH, 0] }, { type: 'vertical', spacingY: 4 }, limit),
);
