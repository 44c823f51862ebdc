import { NumFormat } from '../../../core/text/NumFormat';
import { AttrId } from '../../../data/AttrId';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { Hero } from '../../../net/records/Hero';

/** What they have together; nothing when that isn't known. */
export function lifeOf(heroes: readonly Hero[]): string {
  const life = heroes.reduce((sum, { attrs }) => sum + (attrs?.getByKey(AttrId.Life) ?? 0), 0);
  return life > 0 ? `${NumFormat.formatNum(EntityConfigUtil.attrValue(AttrId.Life, life, 0))}血量` : '';
}
