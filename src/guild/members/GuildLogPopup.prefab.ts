import { comp, node, ref } from '../../engine/prefab';
import { MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildLogItem } from './GuildLogItem';

const WIDTH = 600;

const line = node(
  'line',
  { size: [WIDTH, 46] },
  comp(GuildLogItem, { bg_img: ref('bg_img'), textLb: ref('textLb', GameLabel) }),
  node('bg_img', { size: [WIDTH, 44] }, plate('ui/common/shade')),
  text('textLb', '', { at: [20 - WIDTH / 2, 0], size: [WIDTH - 40, 40], ...left }),
);

export default popupFrame(
  'GuildLogPopup',
  '门派日志',
  [660, 920],
  scrollList('lines', { at: [0, -10], size: [WIDTH, 810] }, { type: 'vertical', spacingY: 4 }, line, {
    itemClassName: 'GuildLogItem',
    emptyTip: ref('emptyTip'),
  }),
  text('emptyTip', '暂无数据', { fontSize: 26, color: MUTED }),
);
