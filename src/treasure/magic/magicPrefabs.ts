import { GEAR_ROW, gearRow } from '../../bag/convert/gearRow';
import { RichText } from '../../engine/components/RichText';
import { comp, type Fields, node, type PrefabNode, ref } from '../../engine/prefab';
import type { Class } from '../../engine/registry';
import type { Magical } from '../../net/records/Magical';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { button } from '../../ui/prefabs/buttons';
import { picture, plate } from '../../ui/prefabs/pictures';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { MagicRowItem } from './MagicRowItem';

/** For rows of materials: "lock", and "chosen" around the row. */
export const choiceMarks = (): PrefabNode[] => [
  node('lock', { at: [-220, 8], scale: 0.8 }, picture('ui/common/lock')),
  node('chosen', { size: [GEAR_ROW[0] + 6, GEAR_ROW[1] + 6] }, plate('ui/common/chosen')),
];

/** A row about a weapon. Its other fields are those of the class. */
export const magicRow = <Row extends MagicRowItem<{ magicInfo: Magical }>>(
  name: string,
  cls: Class<Row>,
  fields: Fields<Row>,
  ...parts: PrefabNode[]
): PrefabNode =>
  gearRow(
    name,
    comp<Class<MagicRowItem<{ magicInfo: Magical }>>>(cls, {
      icon: ref('rowIcon', ItemIcon),
      nameLabel: ref('rowName', GameLabel),
      attrs: ref('rowAttrs', RichText),
      button: ref('rowBtn', ColorBtn),
      ...fields,
    }),
    button('rowBtn', '选 择', { at: [206, 0], size: [132, 60], fontSize: 26 }),
    ...parts,
  );
