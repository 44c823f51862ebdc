import { EditBox } from '../../engine/components/EditBox';
import { comp, type Fields, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { GameLabel } from '../widgets/GameLabel';
import { plate } from './pictures';
import { type TextProps, text } from './texts';

/**
 * An `EditBox` on its plate: `inputBox('nameBox', { size: [380, 64] }, { maxLength: 8 })`. A single line stands in the
 * middle; several begin at the upper left.
 */
export function inputBox(
  name: string,
  props: NodeProps & { size: readonly [width: number, height: number] },
  fields: Fields<EditBox> = {},
  look: TextProps = {},
): PrefabNode {
  const [width, height] = props.size;
  return node(
    name,
    props,
    plate('ui/common/input'),
    comp(EditBox, { label: ref(`${name}Text`, GameLabel), ...fields }),
    text(`${name}Text`, '', {
      size: [width - 32, height - 16],
      fontSize: 26,
      ...(fields.multiline && { horizontalAlign: 'left', verticalAlign: 'top', overflow: 'clamp' }),
      ...look,
    }),
  );
}
