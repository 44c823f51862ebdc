import { Dictionary } from '../collections/Dictionary';

type NumericEnum = Readonly<Record<string, string | number>>;

/** Reads numeric enumerations, in the order of their values. */
export class EnumUtil {
  /** The values, as texts. */
  static keys(type: NumericEnum): string[] {
    return members(type).map(([, value]) => String(value));
  }

  static names(type: NumericEnum): string[] {
    return members(type).map(([name]) => name);
  }

  static getDic(type: NumericEnum): Dictionary<string, number> {
    const values = new Dictionary<string, number>();
    for (const [name, value] of members(type)) values.add(name, value);
    return values;
  }

  static count(type: NumericEnum): number {
    return members(type).length;
  }
}

/** The numbers also stand in the enumeration as names, with a text as their value. */
function members(type: NumericEnum): [name: string, value: number][] {
  const named = Object.entries(type).filter((entry): entry is [string, number] => typeof entry[1] === 'number');
  return named.sort(([, a], [, b]) => a - b);
}
