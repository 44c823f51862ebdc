import type { NodeProps, PrefabNode } from '../../engine/prefab';
import { node } from '../../engine/prefab';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { PetIdentity } from './PetIdentity';

/** A small sign on a player's head. `identityText` tells what it says. */
export const identityTag = (props: NodeProps = {}): PrefabNode =>
  node(
    'identityImg',
    { size: [64, 30], ...props },
    plate('ui/common/shade'),
    outlined('identityText', '', { size: [58, 28], fontSize: 20, color: '#ffd98a' }),
  );

export const identityText: Readonly<Record<PetIdentity, string>> = {
  [PetIdentity.Tourist]: '自由',
  [PetIdentity.Master]: '主人',
  [PetIdentity.Pet]: '灵仆',
};
