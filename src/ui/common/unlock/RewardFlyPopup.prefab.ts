import { Mask } from '../../../engine/components/Mask';
import { ScrollView } from '../../../engine/components/ScrollView';
import { comp, node, ref } from '../../../engine/prefab';
import { GOLD, MUTED } from '../../prefabs/colors';
import { titleBar } from '../../prefabs/frames';
import { picture, plate, sprite } from '../../prefabs/pictures';
import { text } from '../../prefabs/texts';
import { ScaleButton } from '../../widgets/ScaleButton';

export default node(
  'RewardFlyPopup',
  { size: [720, 1280] },
  node(
    'gp_main',
    { size: [720, 1280] },
    comp(ScaleButton, { Scale: 1 }),
    node(
      'frame',
      { size: [720, 420] },
      plate('ui/common/panel'),
      titleBar('新功能开启', { at: [0, 206] }),
      text('lb_desc', '', { at: [0, -140], size: [640, 68], fontSize: 28, color: GOLD }),
      text('lb_count', '', { at: [0, -250], fontSize: 24, color: MUTED }),
    ),
    node(
      'list',
      { at: [0, 30], size: [530, 260] },
      comp(ScrollView, { content: ref('content'), vertical: false }),
      node(
        'view',
        { size: [530, 260] },
        comp(Mask),
        node(
          'content',
          { at: [-265, 0], size: [530, 260], anchor: [0, 0.5] },
          node(
            'gp_fly',
            { size: [246, 246] },
            node('light', { scale: 1.1 }, picture('ui/common/flare_6')),
            sprite('pic', { size: [150, 150] }),
          ),
        ),
      ),
    ),
  ),
);
