import { Layout } from '../../engine/components/Layout';
import { comp, node, type PrefabNode } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { costButton, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { FOOT, figureStage } from './figureStage';

/** Of the box below the figure. */
export const BOX = [720, 500] as const;
const [WIDTH, HEIGHT] = BOX;

/**
 * The nodes of a `WardrobePanel`: the figure with what the chosen thing gives beside it, and below it a box with the
 * list "choices" and what else is in there.
 */
export const wardrobe = (name: string, scenery: string, inBox: PrefabNode[], ...onStage: PrefabNode[]): PrefabNode =>
  node(
    name,
    { size: [WIDTH, 1280 - FOOT] },
    fill(),
    figureStage(HEIGHT + 92, scenery),
    node(
      'attrBg',
      { size: [226, 0], anchor: [0.5, 0] },
      fill({ left: 10, bottom: HEIGHT + 14 }),
      plate('ui/common/shade'),
      comp(Layout, { type: 'vertical', resizeMode: 'container', paddingTop: 8, paddingBottom: 6 }),
      outlined('attrCaption', '为全体将士增加属性', { fontSize: 22, color: GOLD }),
      layoutList(
        'attrs',
        { size: [214, 0] },
        { type: 'vertical', spacingY: 0 },
        attrRow('attr', { size: [214, 38], fontSize: 22 }),
      ),
    ),
    node(
      'total',
      { size: [88, 96] },
      fill({ right: 16, bottom: HEIGHT + 24 }),
      sideButton('total', '总属性', 'icon/team_power'),
    ),
    ...onStage,
    node('wayOut', { size: [88, 88] }, fill({ left: 16, top: 16 }), iconButton('closeBtn', 'ui/common/btn_back')),
    node(
      'box',
      { size: BOX },
      fill({ bottom: 4 }),
      plate('ui/common/window'),
      ...inBox,
      costButton('actionBtn', '', { at: [0, 62 - HEIGHT / 2], size: [250, 88], fontSize: 28 }),
    ),
  );
