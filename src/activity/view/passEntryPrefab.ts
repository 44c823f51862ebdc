import type { EATYE } from '../../data/EATYE';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sideButton } from '../../ui/prefabs/buttons';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { PassEntry } from './PassEntry';

interface Look {
  act: EATYE;
  caption: string;
  icon: string;
}

/** A `PassEntry`: `passEntry('bounty', { act: EATYE.DuelBounty, caption: '斗法悬赏', icon: 'icon/arena' })`. */
export function passEntry(name: string, { act, caption, icon }: Look, props: NodeProps = {}): PrefabNode {
  const button = sideButton(name, caption, icon);
  button.children.push(outlined(`${name}Level`, '', { at: [32, -8], fontSize: 22 }));
  const parts = { button: ref(`${name}Btn`, ColorBtn), level: ref(`${name}Level`, GameLabel) };
  return node(name, { size: [88, 96], ...props }, comp(PassEntry, { act, ...parts }), button);
}
