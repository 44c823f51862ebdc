import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { ScaleButton } from '../widgets/ScaleButton';
import { picture, plate } from './pictures';
import { outlined } from './texts';

type ButtonColor = 'yellow' | 'blue' | 'red' | 'green' | 'grey' | 'purple';
type Props = NodeProps & { color?: ButtonColor; fontSize?: number };

/** A wide button with its label: `button('claimBtn', '领取', { at: [0, -300] })`. */
export function button(
  name: string,
  label: string,
  { color = 'yellow', fontSize = 28, ...props }: Props = {},
): PrefabNode {
  const size = props.size ?? ([200, 72] as const);
  return node(
    name,
    { ...props, size },
    plate(`ui/common/btn_${color}`),
    comp(ScaleButton),
    outlined('label', label, { at: [0, 2], size: [size[0] - 24, size[1] - 12], fontSize }),
  );
}

/** A button that is only a picture: `iconButton('helpBtn', 'ui/common/btn_help', { at: [280, 0] })`. */
export const iconButton = (name: string, path: string, props: NodeProps = {}): PrefabNode =>
  node(name, props, picture(path), comp(ScaleButton));
