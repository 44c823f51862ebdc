import { ResPath } from '../../../core/res/ResPath';
import { floorPage, light } from './floorPage';

const lamp = ResPath.effectPath('lamp_purple');

export default floorPage('ActFloorChallengeView', {
  lights: [
    light('spine1', lamp, 'idle', { at: [-250, -90], scale: 0.8 }),
    light('spine2', lamp, 'idle', { at: [250, -20], scale: 0.6 }),
  ],
  bossAt: [0, -110],
  prizes: { at: [0, -306], size: [560, 210], perRow: 4, room: 1.2 },
});
