import { ResPath } from '../../../core/res/ResPath';
import { floorPage, light } from './floorPage';

export default floorPage('ActFloorChallengeBeastView', {
  lights: [
    light('spine1', ResPath.effectPath('circle_red'), 'idle1', { at: [-110, -246], scale: 1.7 }),
    light('spine2', ResPath.effectPath('lamp_red'), 'idle', { at: [-110, -60], scale: 3 }),
  ],
  bossAt: [-110, -260],
  prizes: { at: [250, -60], size: [180, 440], perRow: 1, room: 3.1 },
});
