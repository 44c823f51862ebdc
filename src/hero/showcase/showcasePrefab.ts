import { ResPath } from '../../core/res/ResPath';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { StarBar } from '../../ui/common/item/StarBar';
import { starRow } from '../../ui/common/item/StarBar.prefab';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, right, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HeroSpine } from '../model/HeroSpine';
import { heroModel } from '../model/heroModelPrefab';
import { heroSkillIcon } from '../skill/heroSkillPrefab';
import type { SkillIcon } from '../skill/SkillIcon';
import { HeroShowcaseCell } from './HeroShowcaseCell';

const [WIDTH, HEIGHT] = [652, 520];

/** A `HeroShowcaseCell`. What lies over the hero stands with it on "heroStage". */
export const heroShowcase = (name: string, props: NodeProps, ...overHero: PrefabNode[]): PrefabNode =>
  node(
    name,
    { ...props, size: [WIDTH, HEIGHT] },
    plate('ui/common/panel'),
    comp(HeroShowcaseCell, {
      chosenMark: ref('heroChosen'),
      lockMark: ref('heroLocked'),
      model: ref('heroModel', HeroSpine),
      nameLabel: ref('heroName', GameLabel),
      levelLabel: ref('heroLevel', GameLabel),
      descLabel: ref('heroDesc', GameLabel),
      classIcon: ref('heroClass', GameSprite),
      raceIcon: ref('heroRace', GameSprite),
      badge: ref('heroBadge', GameSprite),
      stars: ref('heroStars', StarBar),
      attrs: ref('heroAttrs', LayoutListView<HeroAttrItemComponent>),
      skills: ref('heroSkills', LayoutListView<SkillIcon>),
    }),
    node(
      'heroPlace',
      { at: [-166, -116], scale: 1.2 },
      comp(SpinePlayer, { source: ResPath.effectPath('circle_gold'), defaultAction: 'idle1' }),
    ),
    node('heroStage', heroModel('heroModel', { at: [-166, -126], scale: 1.55 }), ...overHero),
    node(
      'heroHead',
      { at: [-312, 222], size: [0, 48], anchor: [0, 0.5] },
      row(10),
      sprite('heroRace', { size: [48, 48] }),
      sprite('heroClass', { size: [44, 44] }),
      outlined('heroName', '', { fontSize: 32, color: GOLD }),
      starRow('heroStars'),
    ),
    sprite('heroBadge', { at: [196, 222], size: [64, 40] }),
    text('heroLevel', '', { at: [306, 222], fontSize: 26, ...right }),
    layoutList(
      'heroAttrs',
      { at: [166, 186], size: [290, 0], anchor: [0.5, 1] },
      { type: 'vertical' },
      attrRow('heroAttr', { size: [290, 42] }),
    ),
    layoutList(
      'heroSkills',
      { at: [166, 0], size: [290, 0], anchor: [0.5, 1] },
      { type: 'grid', spacingX: 8, spacingY: 12, affectedByScale: true },
      heroSkillIcon('heroSkill', { scale: 0.8 }),
      { itemComponentName: 'SkillIcon' },
    ),
    text('heroDesc', '', { at: [0, -232], size: [620, 34], fontSize: 22, color: MUTED }),
    node('heroLocked', { at: [-284, 160], scale: 0.7 }, picture('ui/common/lock')),
    node('heroChosen', { size: [WIDTH, HEIGHT] }, plate('ui/common/selection')),
  );
