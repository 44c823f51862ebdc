import { ResPath } from '../../../core/res/ResPath';
import { comp, node } from '../../../engine/prefab';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { picture } from '../../../ui/prefabs/pictures';

/** From the farthest to the nearest, away from the middle. */
const places = [
  [100, -115],
  [235, -170],
  [120, -245],
] as const;

const figure = (name: string, path: string, side: 1 | -1, i: number) => {
  const [x, y] = places[i]!;
  return node(
    `${name}${i}`,
    { at: [side * x, y] },
    comp(SpineModelComponent, { source: ResPath.modelPath(path), scale: 0.95 + i * 0.07, isFlipX: side > 0 }),
  );
};

const hero = (code: number, i: number) => figure('hero', `${code}/${code}`, -1, i);
const monster = (code: number, i: number) => figure('monster', `monster_${code}/monster_${code}`, 1, i);

export default node(
  'HomeSkirmish',
  { size: [720, 1280] },
  node('scene', { at: [0, 415], scale: 1.65 }, picture('ui/bg/bg_home')),
  hero(1003, 0),
  monster(3001, 0),
  hero(1001, 1),
  monster(3004, 1),
  hero(1002, 2),
  monster(3002, 2),
);
