import { comp, type PrefabNode, ref } from '../../../engine/prefab';
import { sprite } from '../../../ui/prefabs/pictures';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { TeamPosItem } from '../board/TeamPosItem';
import { teamHeroCell } from '../board/teamPrefabs';
import { HeroPickItem } from './HeroPickItem';

/** The cell of a list of heroes for one fight: a `HeroPickItem`. */
export function heroPickCell(): PrefabNode {
  const cell = teamHeroCell();
  return {
    ...cell,
    components: cell.components.map(part =>
      part.cls === TeamPosItem ? comp(HeroPickItem, { ...part.fields, classIcon: ref('heroClass', GameSprite) }) : part,
    ),
    children: [...cell.children, sprite('heroClass', { at: [-48, 14], size: [34, 34] })],
  };
}
