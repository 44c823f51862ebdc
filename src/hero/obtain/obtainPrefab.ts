import { ResPath } from '../../core/res/ResPath';
import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { layoutList } from '../../ui/prefabs/lists';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { heroModel } from '../model/heroModelPrefab';

const effect = (name: string, path: string, action: string, props: NodeProps = {}): PrefabNode =>
  node(name, props, comp(SpinePlayer, { source: path, defaultAction: action }));

/** What `ObtainWindow` shows. Heroes have a badge and the sign of their class beside the name. */
export const obtainWindow = (name: string, hasBadge = true): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    node('halo', effect('haloLight', ResPath.effectPath('gold_light'), 'idle', { at: [0, 90], scale: 3 })),
    effect('effect', ResPath.spinePath('obtain'), '', { at: [0, 410] }),
    effect('boxImg', ResPath.spinePath('obtain_chest'), 'daiji', { at: [0, -160], scale: 1.2 }),
    node('stand', { at: [0, -140], scale: 1.9 }, heroModel('model')),
    node(
      'nameplate',
      { at: [0, -226], size: [460, 76] },
      plate('ui/common/shade'),
      sprite('titleBg', { size: [460, 150] }),
      ...(hasBadge
        ? [sprite('badge', { at: [-172, 0], size: [80, 44] }), sprite('classIcon', { at: [172, 0], size: [56, 56] })]
        : []),
      outlined('heroName', '', { size: [240, 56], fontSize: 38 }),
    ),
    layoutList(
      'attrs',
      { at: [0, -286], size: [580, 0], anchor: [0.5, 1] },
      { type: 'grid', spacingX: 20, spacingY: 10 },
      attrRow('attr', { size: [280, 44], fontSize: 26 }),
    ),
    button('closeBtn', '确定', { at: [0, -480], color: 'green' }),
  );
