import { Mask } from '../../engine/components/Mask';
import { comp, node, type PrefabNode } from '../../engine/prefab';

/** What is larger than the screen and moves on it: beside the game's frame, on a wide screen, nothing of it is seen. */
export const acrossScreen = (world: PrefabNode): PrefabNode => node('frame', { size: [720, 3000] }, comp(Mask), world);
