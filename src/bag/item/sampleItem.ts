import { fillItemTable } from './fillItemTable';
import { ItemData } from './ItemData';
import { ItemTable } from './ItemTable';

/** An item for previews. Where no tables are loaded, these three are there. */
export function sampleItem(code: number): ItemData {
  if (!ItemTable.store.length) {
    fillItemTable({
      30000002: { name: '经验丹', desc: '使用后获得主角经验500点', kind: 2, quality: 3, useMode: 1 },
      30000018: {
        name: '天选宝匣',
        desc: '匣中诸宝只能取走一件',
        kind: 9,
        effect: '[[3,30000002,50],[3,30000024,1],[3,30000002,5]]',
        quality: 7,
        useMode: 1,
      },
      30000024: {
        name: '月华衣图谱',
        desc: '使用后获得主角时装',
        kind: 6,
        effect: '[12,1001]',
        quality: 6,
        useMode: 1,
      },
    });
  }
  const item = new ItemData();
  item.init({ kind: 3, code, num: 5 });
  return item;
}
