import { InputBlocker } from '../../../engine/components/InputBlocker';
import { comp, node } from '../../../engine/prefab';
import { titleBar } from '../../prefabs/frames';
import { fill } from '../../prefabs/layouts';
import { scrollList } from '../../prefabs/lists';
import { plate } from '../../prefabs/pictures';
import { text } from '../../prefabs/texts';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { rewardItem } from './rewardPrefabs';

const list = scrollList(
  'list',
  { size: [700, 225] },
  { type: 'grid', paddingTop: 26, paddingBottom: 20, spacingY: 30 },
  rewardItem('cell'),
  { itemClassName: 'RewardItem', alignCenter: true },
);
list.components.push(fill({ top: 90, centerX: 0 }));

export default node(
  'RewardListPopup',
  node(
    'panel',
    { size: [720, 400] },
    plate('ui/common/panel'),
    comp(InputBlocker),
    node(
      'head',
      fill({ top: 0 }),
      node('titleLight', comp(SpinePlayer, { source: 'res/spine/title_light/title_light' })),
      titleBar('奖励预览'),
    ),
    list,
    node('tip', fill({ bottom: 50 }), text('lb_tips', '', { fontSize: 24 })),
  ),
);
