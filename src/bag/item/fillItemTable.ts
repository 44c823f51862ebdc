import { type ItemRow, ItemTable } from './ItemTable';

type Cells = { [column in Exclude<keyof ItemRow, 'id' | 'effect'>]?: string | number } & { effect?: string };

const columns =
  `id name icon actId sellValue kind heroKind _ effect _ quality limit _ useMode desc showInBag _ _ jumpTarget
  funcId tipFlag amountMode shopItemId splitReward _ gmGrant`.split(/\s+/);
const usual: Cells = { icon: 'item', quality: 1, showInBag: 1 };

/** For tests and previews: items by code, with what matters of their rows. */
export function fillItemTable(items: Readonly<Record<number, Cells>>): void {
  const lines = Object.entries(items).map(([id, cells]) => {
    const row: Record<string, unknown> = { id, name: `物${id}`, ...usual, ...cells };
    return columns.map(column => row[column] ?? '').join('\t');
  });
  ItemTable.parse(['', '', '', '', ...lines].join('\r\n'));
}
