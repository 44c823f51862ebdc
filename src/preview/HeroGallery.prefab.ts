import type { PrefabNode } from '../engine/prefab';
import { heroModel } from '../hero/model/heroModelPrefab';
import { heroSkillIcon } from '../hero/skill/heroSkillPrefab';
import { riseRow } from '../ui/common/attr/attrPrefabs';
import { buffTag } from '../ui/common/skill/skillPrefabs';
import { classTabs } from '../ui/common/tab/classTabsPrefab';
import { MUTED } from '../ui/prefabs/colors';
import { panel, windowFrame } from '../ui/prefabs/frames';
import { sprite } from '../ui/prefabs/pictures';
import { outlined, text } from '../ui/prefabs/texts';

const SKILLS = 5;

/** A hero on its ground, with its skills below. */
const hero = (index: number): PrefabNode =>
  panel(
    `hero${index}`,
    { at: [index * 224 - 224, 60], size: [212, 640] },
    heroModel('model', { at: [0, 40] }, { tapToAct: true }),
    sprite('classIcon', { at: [-76, 290], size: [44, 44] }),
    outlined('heroName', '', { at: [16, 290], size: [140, 40], fontSize: 26 }),
    text('heroLevel', '', { at: [0, 4], fontSize: 20, color: MUTED }),
    ...Array.from({ length: SKILLS }, (_, i) =>
      heroSkillIcon(`skill${index}${i}`, { at: [i % 2 ? 50 : -50, -60 - Math.floor(i / 2) * 104], scale: 0.75 }),
    ),
  );

export default windowFrame(
  'HeroGallery',
  '灵将一览',
  classTabs('classes', { at: [0, 460] }),
  hero(0),
  hero(1),
  hero(2),
  riseRow('rise', { at: [0, -310], size: [560, 48] }),
  ...Array.from({ length: 6 }, (_, i) => buffTag(`tag${i}`, { at: [i * 108 - 270, -380] })),
);
