import { dialogButtons, dialogFrame } from '../../ui/common/dialog/dialogFrame';
import { INK } from '../../ui/prefabs/colors';
import { text } from '../../ui/prefabs/texts';

const rules = [
  '选择灵将出战后，本轮闯关将不可以更改',
  '选择灵将出战后，灵将的所有属性数据将被锁定，场外更改属性将不会生效',
  '墓穴探宝探索过程中，本层内灵将的血量为继承',
  '灵将全部阵亡后，无法继续进行探索迷宫',
  '点击阵亡的灵将可进行复活已阵亡灵将',
];

export default dialogFrame(
  'MineStartConfirmPopup',
  '提 示',
  620,
  text('heading', '出战提示:', { size: [520, 40], horizontalAlign: 'left', fontSize: 30, color: INK }),
  text('rules', rules.map((rule, i) => `${i + 1}.${rule}`).join('\n'), {
    size: [520, 40],
    overflow: 'resizeHeight',
    horizontalAlign: 'left',
    fontSize: 25,
    lineHeight: 38,
    color: INK,
  }),
  dialogButtons(),
);
