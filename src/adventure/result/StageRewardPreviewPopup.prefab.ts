import { Prefab } from '../../engine/assets/Prefab';
import { Layout } from '../../engine/components/Layout';
import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { asset, comp, node } from '../../engine/prefab';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { titleBar } from '../../ui/prefabs/frames';
import { column, fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

const size = [700, 225] as const;

/** What one stage gives. */
const stage = (name: string, caption: string, list: string) =>
  node(
    name,
    { size: [720, 0] },
    column(),
    outlined(caption, '', { size: [600, 44], fontSize: 28, color: GOLD }),
    node(
      list,
      { size },
      comp(ScrollView, { horizontal: false }),
      comp(ScrollListView, {
        itemClassName: 'RewardItem',
        itemPrefab: asset(Prefab, 'StageRewardCell'),
        alignCenter: true,
      }),
      node(
        'view',
        { size },
        comp(Mask),
        fill(),
        node('content', { size }, comp(Layout, { type: 'grid', paddingTop: 26, paddingBottom: 20, spacingY: 30 })),
      ),
    ),
  );

export default node(
  'StageRewardPreviewPopup',
  { size: [720, 0] },
  column(24),
  node(
    'head',
    { size: [720, 76] },
    node('light', comp(SpinePlayer, { source: 'res/spine/title_light/title_light' })),
    titleBar('关卡奖励'),
  ),
  node(
    'panel',
    { size: [720, 0] },
    plate('ui/common/panel'),
    comp(Layout, { type: 'vertical', resizeMode: 'container', paddingTop: 20, paddingBottom: 10, spacingY: 20 }),
    stage('stage', 'caption', 'rewards'),
    stage('next', 'nextCaption', 'nextRewards'),
  ),
  text('hint', '点击空白处关闭', { fontSize: 24, color: MUTED }),
);
