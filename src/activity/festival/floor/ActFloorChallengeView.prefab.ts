import { ResPath } from '../../../core/res/ResPath';
import { floorPage, light } from './floorPage';

const lamp = ResPath.effectPath('lamp_purple');

export default floorPage('ActFloorChallengeView', {
  lights: [
    light('spine1', lamp, 'idle', { at: [-230, 60], scale: 1.4 }),
    light('spine2', lamp, 'idle', { at: [230, 120], scale: 1.1 }),
  ],
  bossAt: [0, -110],
  prizes: { at: [0, -306], size: [560, 210], perRow: 4 },
});
