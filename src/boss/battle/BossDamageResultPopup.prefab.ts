import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

export default node(
  'BossDamageResultPopup',
  { size: [720, 1280] },
  fill(),
  node('closeArea', { size: [720, 1280] }, fill()),
  node(
    'light',
    { at: [0, 130], scale: 2.8 },
    comp(SpinePlayer, { source: ResPath.effectPath('gold_light'), defaultAction: 'idle' }),
  ),
  node('shadow', { at: [0, -90], scale: 2.6 }, picture('ui/common/shadow')),
  heroModel('model', { at: [0, -90], scale: 2.2 }),
  node('ground', { at: [0, -220], size: [560, 150] }, plate('ui/common/shade')),
  outlined('damageText', '今日最高伤害', { at: [0, -182], fontSize: 30 }),
  outlined('damage', '', { at: [0, -238], size: [520, 70], fontSize: 58, color: GOLD }),
  text('hint', '点击任意空白关闭', { at: [0, -596], fontSize: 24, color: MUTED }),
);
