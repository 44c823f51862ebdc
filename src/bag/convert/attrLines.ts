import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Magical } from '../../net/records/Magical';
import { type Attr, gearPort } from '../gearPort';

const { attrName, attrText } = EntityConfigUtil;

/** What a thing gives, a line each, with markup for light paper. `bonus` is a percentage that comes on top. */
export const attrLines = (attrs: readonly Attr[], bonus = 0): string[] =>
  attrs.map(([id, value]) => {
    const more = bonus > 0 ? `(+${attrText(id, Math.floor((value * bonus) / 100))})` : '';
    return `<color=#513b2a>${attrName(id)}</color> <color=#1d8558>+${attrText(id, value)}${more}</color>`;
  });

/** What a divine weapon has of its own, the skills last. Other weapons of its kind may have something else there. */
export function traitLines({ entry }: Magical, soulRealm = 0, bonus = 0): string[] {
  const entries = entry?.getValues().toArray() ?? [];
  const traits = entries.flatMap(each => (each.traitOn && gearPort.traitOf(each, soulRealm)) || []);
  const attrs = traits.flatMap(trait => ('attr' in trait ? [trait.attr] : []));
  const skills = traits.flatMap(trait => ('skill' in trait ? trait.skill : []));
  return [...attrLines(attrs, bonus), ...skills.map(name => `<color=#b43d14>技能：${name}</color>`)];
}
