import { node, type PrefabNode } from '../../../engine/prefab';
import { iconButton } from '../../../ui/prefabs/buttons';
import { fill } from '../../../ui/prefabs/layouts';
import { actPage, BANNER_SIZE } from '../../view/actPage';
import { passTrack } from './passTrack';

/** Of an `ActPassView`. */
export function passPage(name: string, look?: Parameters<typeof passTrack>[1]): PrefabNode {
  const track = passTrack({ size: [680, 836] }, look);
  track.components.push(fill({ top: 240, bottom: 0 }));
  const help = iconButton('helpBtn', 'ui/common/btn_help', { at: [300, 70] });
  return actPage(name, 'pass', node('aside', { size: BANNER_SIZE }, fill({ top: 10 }), help), track);
}
