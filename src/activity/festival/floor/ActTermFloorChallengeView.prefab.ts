import { ResPath } from '../../../core/res/ResPath';
import { floorPage, light } from './floorPage';

export default floorPage('ActTermFloorChallengeView', {
  lights: [
    light('spine1', ResPath.effectPath('circle_green'), 'idle1', { at: [0, -96], scale: 1.5 }),
    light('spine2', ResPath.effectPath('lamp_gold'), 'idle', { at: [0, 120], scale: 2 }),
  ],
  bossAt: [0, -110],
  prizes: { at: [0, -306], size: [560, 210], perRow: 4, room: 1.2 },
});
