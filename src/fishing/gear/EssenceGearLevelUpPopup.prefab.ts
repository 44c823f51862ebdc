import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { column } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { levelList } from './jarPrefabs';

export default node(
  'EssenceGearLevelUpPopup',
  { size: [720, 1280] },
  node(
    'win_eff',
    { at: [0, 240] },
    comp(SpinePlayer, { source: ResPath.spinePath('jar_celebration'), defaultAction: 'idle' }),
  ),
  outlined('headline', '封魂罐升级', { at: [0, 226], fontSize: 44, color: GOLD }),
  node(
    'board',
    { at: [0, 60], size: [600, 0], anchor: [0.5, 1] },
    plate('ui/common/panel'),
    column(10, 24),
    levelList('levels', { size: [560, 46] }),
    outlined('topNote', '已满级', { fontSize: 28, color: GOLD }),
  ),
  text('hint', '点击空白处关闭', { at: [0, -480], fontSize: 24, color: MUTED }),
);
