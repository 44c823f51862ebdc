import { ResPath } from '../../../core/res/ResPath';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { readEntries, toValues } from '../../../net/entity/RewardList';
import { INK } from '../../prefabs/colors';
import { RichTextBuilder } from '../text/RichTextBuilder';

/** A part of a message. Its text may hold markup. */
export interface TipsTextPart {
  text: string;
  /** `color` is "#rrggbb". */
  style?: { size?: number; color?: string };
}

/** "是否花费 <icon>x500，刷新商店？" */
export interface CostLine {
  /** [[kind, code, amount]], also as the JSON text of a table's cell. Only the first one is shown. */
  cost?: readonly (readonly number[])[] | string;
  /** What it buys. */
  actionText?: string;
  /** In place of the first words. */
  prefixText?: string;
  /** Other first words: "是否花费" for "确定消耗". */
  reset?: boolean;
}

const SIZE = 28;
const COST_COLOR = '#152315';
const ICON_SIZE = 30;

export function messageMarkup(message: string | readonly TipsTextPart[]): string {
  if (typeof message === 'string') return message;
  return message
    .map(({ text, style }) => RichTextBuilder.getText(text, style?.size ?? SIZE, style?.color ?? INK))
    .join('');
}

export function costMarkup({ cost = [], actionText = '？', prefixText, reset }: CostLine): string {
  const [first] = typeof cost === 'string' ? readEntries(cost) : toValues(cost);
  if (!first) return reset ? actionText : `确定${actionText}`;
  const icon = EntityConfigUtil.getEntityConfig(first.kind, first.code)?.icon;
  if (!icon) return '';
  const words = (text: string) => RichTextBuilder.getText(text, SIZE, COST_COLOR);
  const begin = prefixText ?? (reset ? '是否花费' : '确定消耗');
  const image = RichTextBuilder.getImg(ResPath.iconPath(icon), 'center', ICON_SIZE, ICON_SIZE);
  return `${words(begin)}${image}${words(`x${first.num}${actionText}`)}`;
}
