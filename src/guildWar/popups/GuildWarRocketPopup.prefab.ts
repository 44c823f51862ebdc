import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node } from '../../engine/prefab';
import { behindNotch, fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { LaneName, lanes } from '../GuildWarConst';
import { laneTexts } from './laneTexts';

export default node(
  'GuildWarRocketPopup',
  { size: [720, 1280] },
  fill(),
  node('dark', { size: [720, 1280], opacity: 150 }, behindNotch, plate('ui/common/mask')),
  node(
    'question',
    { size: [560, 84] },
    fill({ top: 150, centerX: 0 }),
    plate('ui/common/shade'),
    outlined('questionTxt', '选择一路，发射侦查火箭', { size: [520, 44], fontSize: 32 }),
  ),
  ...lanes.flatMap(lane => [
    node(
      `target_${LaneName[lane]}`,
      { size: [190, 260], anchor: [0.5, 0.74] },
      comp(InputBlocker),
      outlined(`lane_${LaneName[lane]}`, laneTexts[lane], { at: [0, -160], fontSize: 28 }),
    ),
    node(`arrow_${LaneName[lane]}`, { scale: 1.4, touchThrough: true }, picture('ui/common/arrow_down')),
  ]),
  node('launch', { active: false, scale: 2 }, comp(SpinePlayer, { source: ResPath.effectPath('rocket_burst_red') })),
);
