import { ResPath } from '../../core/res/ResPath';
import { Layout } from '../../engine/components/Layout';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { HeroRarityBadge } from '../../ui/common/attr/HeroRarityBadge';
import starBar from '../../ui/common/item/StarBar.prefab';
import { GOLD } from '../../ui/prefabs/colors';
import { fill, row } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { heroModel } from '../model/heroModelPrefab';

/**
 * The nodes of a `HeroStage`. The hero stands `feet` above the lower edge of the screen, and its landscape reaches up
 * from there; the name is at the top, however high the screen is.
 */
export const heroStage = (name: string, feet: number): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    node('groundPlace', { size: [720, 1280] }, fill({ bottom: feet - 340 }), node('ground', comp(GameSprite))),
    node(
      'stand',
      { size: [0, 0] },
      fill({ bottom: feet }),
      node(
        'circle',
        { at: [0, 44], scale: [1.5, 1.5] },
        comp(SpinePlayer, { source: ResPath.effectPath('circle_gold'), defaultAction: 'idle1' }),
      ),
      node(
        'swipeArea',
        { size: [720, 480], anchor: [0.5, 0] },
        node(
          'figure',
          { scale: 1.9 },
          heroModel('hero', {}, { tapToAct: true, holder: ref('tapArea') }),
          node('tapArea', { anchor: [0.5, 0] }),
        ),
      ),
      node(
        'strength',
        { at: [0, -46], size: [400, 56] },
        plate('ui/common/shade'),
        outlined('lvCaption', 'Lv.', { at: [-180, 0], ...left, fontSize: 26 }),
        outlined('heroLv', '', { at: [-142, 0], ...left, fontSize: 30 }),
        node('powerIcon', { at: [-36, 0], scale: 0.8 }, picture('ui/common/attr_attack')),
        outlined('power', '', { at: [-10, 0], size: [190, 46], ...left, fontSize: 36, color: GOLD }),
      ),
    ),
    node(
      'nameplate',
      { size: [0, 64] },
      fill({ top: 16 }),
      plate('ui/common/shade'),
      comp(Layout, { type: 'horizontal', resizeMode: 'container', spacingX: 14, paddingLeft: 18, paddingRight: 18 }),
      node(
        'badge',
        { size: [84, 46] },
        comp(GameSprite, { sizeMode: 'custom' }),
        comp(HeroRarityBadge, { badge: ref('badge', GameSprite) }),
      ),
      node(
        'names',
        { size: [0, 60] },
        row(4),
        ...['heroName', 'heroadd'].map(label => outlined(label, '', { fontSize: 46 })),
      ),
      sprite('classIcon', { size: [56, 56] }),
    ),
    node('starPlace', { size: [180, 44] }, fill({ top: 82 }), starBar),
    node(
      'teamMark',
      { size: [104, 40] },
      fill({ left: 16, top: 26 }),
      plate('ui/common/shade'),
      outlined('teamText', '已上阵', { fontSize: 24, color: '#9dff6a' }),
    ),
  );
