import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { RichTag, RichTextBuilder } from '../../ui/common/text/RichTextBuilder';
import { SHOWN_PRIVILEGES, type VipPrivilegeRow, VipPrivilegeTable } from './vipTables';

type Field = keyof VipPrivilegeRow;

const VALUE = '#7fe08a';
const value = (text: string) => RichTextBuilder.wrap(RichTag.Color, text, VALUE);

const percent = (amount: number, isPercent: boolean) => `${amount}${isPercent ? '%' : ''}`;

/** An amount; `rate` of them are one percent. */
const count =
  (field: Field, label: string, rate = 1) =>
  (row: VipPrivilegeRow) => {
    const amount = Number(row[field]);
    return amount > 0 && label + value(percent(amount / rate, rate > 1));
  };

/** Attributes in hundredths. The first one is no percentage. */
const bonus = (field: 'fieldBonus' | 'fieldBonus2') => (row: VipPrivilegeRow) => {
  const attrs = row[field];
  if (!Array.isArray(attrs)) return false;
  const parts = attrs.flatMap(([id, amount], i) =>
    amount > 0 ? value(`${EntityConfigUtil.attrName(id)}+${percent(amount / 100, i > 0)}`) : [],
  );
  return parts.length > 0 && `上阵灵将${parts.join('，')}`;
};

const flag = (field: Field, label: string) => (row: VipPrivilegeRow) => Boolean(row[field]) && label;

const lines: readonly [field: Field, write: (row: VipPrivilegeRow) => string | false][] = [
  ['blackMarketRefresh', count('blackMarketRefresh', '黑市刷新次数：')],
  ['exchangeCount', count('exchangeCount', '幸运抽奖次数：')],
  ['tenthRate', count('tenthRate', '挂机收益加成：', 10)],
  ['fieldBonus', bonus('fieldBonus')],
  ['fieldBonus2', bonus('fieldBonus2')],
  ['friendSlots', count('friendSlots', '可添加好友数：')],
  ['vipFeature', flag('vipFeature', '开启黑市自动购买')],
  ['seasonCount', count('seasonCount', '赛季挑战购买次数：')],
];

/** What the players of that level may do, as markup. */
export function privilegeLines(level: number): string[] {
  const shown = VipPrivilegeTable.get(SHOWN_PRIVILEGES);
  const row = VipPrivilegeTable.get(level);
  if (!shown || !row) return [];
  return lines.flatMap(([field, write]) => (Number(shown[field]) === 1 && write(row)) || []);
}
