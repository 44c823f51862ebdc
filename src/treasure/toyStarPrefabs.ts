import { comp, node, type PrefabNode, ref } from '../engine/prefab';
import { skillIcon } from '../ui/common/skill/skillPrefabs';
import { GOLD } from '../ui/prefabs/colors';
import { layoutList } from '../ui/prefabs/lists';
import { picture, plate } from '../ui/prefabs/pictures';
import { left, right, text } from '../ui/prefabs/texts';
import { GameLabel } from '../ui/widgets/GameLabel';
import { StarUpAttrRow } from './StarUpAttrRow';

const SIZE = [540, 46] as const;
const EDGE = SIZE[0] / 2 - 16;

const rise = node(
  'rise',
  { size: SIZE },
  comp(StarUpAttrRow, {
    ground: ref('riseGround'),
    nameLabel: ref('riseText', GameLabel),
    beforeLabel: ref('riseBefore', GameLabel),
    arrow: ref('riseArrow'),
    afterLabel: ref('riseAfter', GameLabel),
  }),
  node('riseGround', { size: SIZE }, plate('ui/common/shade')),
  text('riseText', '', { at: [-EDGE, 0], size: [190, SIZE[1]], fontSize: 26, ...left }),
  text('riseBefore', '', { at: [70, 0], size: [140, SIZE[1]], fontSize: 26, ...right }),
  node('riseArrow', { at: [106, 0], scale: 0.6 }, picture('ui/common/arrow_right')),
  text('riseAfter', '', { at: [EDGE, 0], size: [120, SIZE[1]], fontSize: 26, color: GOLD, ...right }),
);

/** What a treasure gives, as `StarUpAttrRow`s. */
export const starRows = (name: string): PrefabNode =>
  layoutList(name, { size: [SIZE[0], 0] }, { type: 'vertical' }, rise);

/** "skills": the one that the next star changes, "oldSkill" and "newSkill". */
export const skillRise = (): PrefabNode =>
  node(
    'skills',
    { size: [SIZE[0], 150] },
    skillIcon('oldSkill', { at: [-130, 16] }, { named: true }),
    node('skillArrow', { at: [0, 16] }, picture('ui/common/arrow_right')),
    skillIcon('newSkill', { at: [130, 16] }, { named: true }),
  );
