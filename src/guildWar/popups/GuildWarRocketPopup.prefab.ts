/*
 * Builds the node tree for choosing a lane: a dimmed backdrop, a caption at the top, a target and
 * an arrow for each lane, and a Spine effect that starts inactive. Node names are made from
 * LaneName, and the window's class looks them up by the same pattern, so the two have to change
 * together.
 */
import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node } from '../../engine/prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { behindNotch, fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { LaneName, lanes } from '../GuildWarConst';
import { laneTexts } from './laneTexts';

/**
 * Targets and arrows get no position here, because the window places them on opening. The anchor
 * at 0.74 of 260 puts about 192 of a target below its position, so the lane's label at -160 still
 * lies inside the touch area.
 */
export default node(
  'GuildWarRocketPopup',
  { size: [720, 1280] },
  fill(),
  node('dark', { size: [720, 1280], opacity: 150 }, behindNotch, plate('ui/common/mask')),
  node(
    'question',
    { size: [352, 124] },
    fill({ top: 12, centerX: 0 }),
    plate('ui/common/panel'),
    outlined('questionTxt', '侦查火箭', { at: [0, 24], fontSize: 32, color: GOLD }),
    text('questionHint', '选择要侦查的一路', { at: [0, -24], fontSize: 26 }),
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
