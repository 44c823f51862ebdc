import { tableByName } from '../../core/tables/defineTable';
import { AttrDisplay } from '../../data/AttrDisplay';
import { EntityType } from '../../data/EntityType';
import { HeroGradeMarks } from '../../data/GameConst';
import { Quality, QualityColor, QualityInk } from '../../data/Quality';
import { AttrTable } from '../../data/tables/AttrTable';
import type { Node } from '../../engine/Node';
import { type EntityRow, entityRow } from './entityRow';
import type { EntityRecord, IconPlace } from './ItemEntity';

/** [kind, code, amount] */
type Triple = readonly number[];
/** [attribute key, value] */
type Attr = readonly [id: number, value: number];

/** The server counts attributes in hundredths; of a percentage that is a ten-thousandth. */
const AttrUnit = 100;
/** Codes of most things begin with their kind. */
const CodesOfKind = 10_000_000;
/** Between a tip and the icon it belongs to, and between a tip and the top of the screen. */
const TipGap = 10;
const TipTop = 100;

/** What tables and screens say of things and their attributes. */
export class EntityConfigUtil {
  // ---------------------------------------------------------------- things

  /** The row of its table. Without one, something that can be shown. */
  static getEntityConfig(kind: EntityType | null | undefined, code: number): EntityRow | undefined {
    if (!code) return undefined;
    const known = kind ?? (Math.floor(code / CodesOfKind) || EntityType.Currency);
    return entityRow(known, code) ?? { name: `未知${code}`, icon: '', quality: Quality.Red };
  }

  static toEntityRecords(triples: readonly Triple[]): EntityRecord[] {
    return triples.map(([kind = 0, code = 0, num = 0]) => ({ kind, code, num }));
  }

  /** Adds the amounts of what stands in both. */
  static mergeTriples(a: readonly Triple[], b: readonly Triple[]): number[][] {
    const merged = a.map(triple => [...triple]);
    for (const [kind = 0, code = 0, num = 0] of b) {
      const known = merged.find(triple => triple[0] === kind && triple[1] === code);
      if (known) known[2]! += num;
      else merged.push([kind, code, num]);
    }
    return merged;
  }

  static qualityColor(quality: number): string {
    return QualityColor[quality] ?? '#ffffff';
  }

  /** The same for names on light paper. */
  static qualityInk(quality: number): string {
    return QualityInk[quality] ?? QualityInk[0]!;
  }

  /** Tier 0 of the heroes has a badge, 1 and 2 share one, and so do 3 and 4; the others have none. */
  static gradeBadge(heroCode: number): string {
    const hero = tableByName('HeroTable')?.get(heroCode) as { tier: number } | undefined;
    return (hero && HeroGradeMarks[Math.ceil(hero.tier / 2)]) ?? '';
  }

  /** Stars come in tiers of five, each with a picture of its own. */
  static starInfo(level: number): { src: string; num: number } {
    const tier = Math.ceil(level / 5);
    return {
      src: `shuzhi/star/star_${tier >= 1 && tier <= 8 ? tier : 1}`,
      num: level > 0 ? level - (tier - 1) * 5 : 0,
    };
  }

  static starGap(stars: number): number {
    return stars > 20 ? -27 : -10;
  }

  // ---------------------------------------------------------------- attributes, by key: see `AttrDisplay`

  static attrName(id: number): string {
    return AttrDisplay[id]?.name ?? AttrTable.get(id)?.name ?? `未知属性${id}`;
  }

  static attrIcon(id: number): string {
    return AttrDisplay[id]?.icon || 'shuzhi/attr/unknown';
  }

  static isPercentAttr(id: number): boolean {
    return (id > 500 && id <= 1000) || id > 1500;
  }

  static isTeamAttr(id: number): boolean {
    return id > 1000;
  }

  static attrSuffix(id: number): string {
    return EntityConfigUtil.isPercentAttr(id) ? '%' : '';
  }

  /** As the player reads it, cut off behind the decimals. Only percentages have any. */
  static attrValue(id: number, value: number | undefined, decimals = 2): number {
    return shown(value, EntityConfigUtil.isPercentAttr(id) ? decimals : 0);
  }

  /** With its decimals, and its "%". */
  static attrText(id: number, value: number | undefined, decimals = 2): string {
    return shown(value, decimals) + EntityConfigUtil.attrSuffix(id);
  }

  static fishAttrName(id: number): string {
    const row = tableByName('FishingEntityTable')?.get(id) as { name: string } | undefined;
    return row?.name ?? `未知属性${id}`;
  }

  /** Of these attributes only the percentages are counted in hundredths. */
  static formatFishAttr(id: number, value: number | undefined, decimals = 2): number {
    if (EntityConfigUtil.isPercentAttr(id)) return shown(value, decimals);
    return Math.max(0, Math.floor(Number(value ?? 0)));
  }

  /** Adds up lists of attributes, in the order of their keys. */
  static mergeAttrs(...lists: readonly (readonly Attr[])[]): Attr[] {
    const sums = new Map<number, number>();
    for (const [id, value] of lists.flat()) sums.set(id, (sums.get(id) ?? 0) + value);
    return [...sums].sort(([a], [b]) => a - b);
  }

  /** By one factor, or each attribute by its own bonus in ten-thousandths. */
  static scaleAttrs(attrs: readonly Attr[], by: number | readonly Attr[]): Attr[] {
    const bonuses = typeof by === 'number' ? undefined : new Map(by);
    return attrs.map(([id, value]) => {
      const scaled = bonuses ? (value * (10000 + (bonuses.get(id) ?? 0))) / 10000 : value * (by as number);
      return [id, Math.floor(Number(scaled.toPrecision(15)))]; // 100 × 1.15 is 114.99999999999999
    });
  }

  // ---------------------------------------------------------------- tips

  /** Puts a tip above the icon that was tapped, and keeps it on the screen. `root` fills the screen. */
  static placeTip(icon: IconPlace | undefined, panel: Node, root: Node): void {
    if (!icon || !panel.parent) return;
    const screen = root.worldRect();
    const half = panel.height / 2;
    const y = Math.min(icon.y + icon.height / 2 + half + TipGap, screen.top - half - TipTop);
    panel.position = panel.parent.toLocal({ x: screen.center.x, y });
  }
}

/** Whole hundredths go in, so that cutting never meets a rounding error. */
function shown(value: number | undefined, decimals: number): number {
  const digits = Math.min(decimals, 2);
  return Math.max(0, Math.floor(Number(value ?? 0) / (AttrUnit / 10 ** digits)) / 10 ** digits);
}
