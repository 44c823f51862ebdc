import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { popupFrame } from '../../../ui/prefabs/frames';
import { left, outlined } from '../../../ui/prefabs/texts';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { passTrack } from './passTrack';

/** Of a `PassPopup`. */
export const passPopup = (name: string, look: Parameters<typeof passTrack>[1] = {}): PrefabNode =>
  popupFrame(
    name,
    '',
    [696, 1130],
    node('banner', { at: [0, 432], size: [640, 180] }, comp(GameSprite, { sizeMode: 'custom' })),
    outlined('lb_time', '', { at: [-300, 366], fontSize: 26, ...left }),
    passTrack({ at: [0, -108], size: [656, 890] }, { ...look, hasMilestone: true }),
  );
