import { ResPath } from '../../../core/res/ResPath';

interface FloorLook {
  title: string;
  /** Before the name of whoever guards the floor. */
  boss: string;
  ground: string;
}

const ground = (name: string) => ResPath.uiPath(`bg/bg_${name}`);

/** By activity. */
const looks: Readonly<Record<number, FloorLook>> = {
  27: { title: '惊魂挑战', boss: '怪诞', ground: ground('night_graves') },
  8027: { title: '惊魂挑战', boss: '年兽', ground: ground('snow_village') },
  9027: { title: 'Boss挑战', boss: 'Boss', ground: ground('boss_lair') },
  10027: { title: '开学挑战', boss: '开学', ground: ground('autumn_school') },
};

export const floorLook = (id: number): FloorLook => looks[id] ?? looks[27]!;
