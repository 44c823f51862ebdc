import { RegisterClass } from '../../core/base/RegisterClass';
import { NumFormat } from '../../core/text/NumFormat';
import type { Label } from '../../engine/components/Label';
import type { Sprite } from '../../engine/components/Sprite';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Hero } from '../../net/records/Hero';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { RollNumberLabel } from '../../ui/widgets/RollNumberLabel';
import { BONUS_KEYS } from './heroRules';

/** Values are given as the server counts them, see `EntityConfigUtil.attrValue`. */
export interface AttrRise {
  /** The attribute's key. */
  kind: number;
  curValue: number;
  /** The factor, also counted as the attribute of that key. */
  upKind: number;
  upValue: number;
  upPrefix?: string;
  newValue: number;
  /** Without it only what is now. */
  showUpGroup: boolean;
  stripe?: boolean;
}

const WHOLE = 10_000;

/** What a bonus of the tables makes of an attribute of the hero. */
export function attrRise({ attrs }: Pick<Hero, 'attrs'>, [upKind, bonus]: readonly [id: number, value: number]) {
  const kind = upKind % BONUS_KEYS;
  const curValue = attrs?.getByKey(kind) ?? 0;
  const [[, newValue] = [0, 0]] = EntityConfigUtil.scaleAttrs([[kind, curValue]], [[kind, bonus]]);
  return { kind, curValue, newValue, upKind, upValue: WHOLE + bonus, upPrefix: 'x' };
}

/** An attribute, the factor by which it rises, and what it becomes: "攻击 120 x150% → 180". */
@RegisterClass('AttrRiseItem')
export class AttrRiseItem extends BaseItem<AttrRise> {
  @field iconSprite!: GameSprite;
  @field nameLabel!: Label;
  @field valueLabel!: RollNumberLabel;
  @field upGroup!: Node;
  @field upLabel!: RollNumberLabel;
  @field arrow!: Node;
  @field newLabel!: RollNumberLabel;
  @field background!: Sprite;

  setData(rise: AttrRise | undefined): void {
    this.data = rise;
  }

  override onRefresh(): void {
    const { kind, curValue, upKind, upValue, upPrefix = '', newValue, showUpGroup, stripe = false } = this.data;
    this.iconSprite.source = EntityConfigUtil.attrIcon(kind);
    this.nameLabel.string = EntityConfigUtil.attrName(kind);
    const { attrValue, attrSuffix } = EntityConfigUtil;
    NumFormat.formatNumParts(attrValue(kind, curValue, 0), this.valueLabel);
    Object.assign(this.upLabel, { prefix: upPrefix, suffix: attrSuffix(upKind), value: attrValue(upKind, upValue, 0) });
    NumFormat.formatNumParts(attrValue(kind, newValue, 0), this.newLabel);
    for (const part of [this.upGroup, this.arrow, this.newLabel.node]) part.active = showUpGroup;
    this.background.enabled = stripe;
  }
}
