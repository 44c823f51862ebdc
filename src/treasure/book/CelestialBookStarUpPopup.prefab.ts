import { node } from '../../engine/prefab';
import { starWindow } from '../../hero/obtain/successPrefab';
import { GOLD } from '../../ui/prefabs/colors';
import { layoutList } from '../../ui/prefabs/lists';
import { picture } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { bookFigure } from './bookFigurePrefab';
import { bookSkill } from './bookPrefabs';

/** With all attributes above them there is no more room. */
const SKILLS = [540, 116] as const;

const window = starWindow(
  'CelestialBookStarUpPopup',
  node(
    'unlocked',
    { size: SKILLS },
    outlined('unlockedText', '解锁新技能', { at: [-90, 0], fontSize: 26, color: GOLD }),
    bookSkill('unlockedSkill', { at: [90, 12], scale: 0.8 }),
  ),
  node(
    'upgraded',
    { size: SKILLS },
    node('skillArrow', { at: [0, 12] }, picture('ui/common/arrow_right')),
    layoutList('skills', { at: [0, 12], size: [0, 110], scale: 0.8 }, { type: 'horizontal' }, bookSkill('skill'), {
      itemComponentName: 'BookSkillItem',
    }),
  ),
);
// In place of a hero stands the player's own figure.
window.children.find(({ name }) => name === 'stand')!.children.splice(0, 1, bookFigure('hero'));

export default window;
