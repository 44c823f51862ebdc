import { EditBox } from '../../engine/components/EditBox';
import { comp, type Fields, node, type PrefabNode, ref } from '../../engine/prefab';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';

/** An `EditBox` on its plate; with several lines it begins at the top. */
export function inputBox(name: string, size: readonly [number, number], fields: Fields<EditBox>): PrefabNode {
  const inner = [size[0] - 36, size[1] - 20] as const;
  return node(
    name,
    { size },
    plate('ui/common/input'),
    comp(EditBox, { label: ref(`${name}Text`, GameLabel), ...fields }),
    text(`${name}Text`, '', {
      at: [-inner[0] / 2, 0],
      size: inner,
      ...left,
      verticalAlign: fields.multiline ? 'top' : 'center',
      overflow: 'clamp',
      fontSize: 26,
    }),
  );
}
