import { toast } from '../../core/open/toast';
import type { PoolObject } from '../../core/pool/ObjectPool';
import { ResPath } from '../../core/res/ResPath';
import type { EntityType } from '../../data/EntityType';
import { IconStyle } from '../../data/IconStyle';
import { LackTipType } from '../../data/LackTipType';
import { QualityColor, QualityFrame, QualityFramePlus } from '../../data/Quality';
import { Color } from '../../engine/Color';
import { EntityValue } from './EntityValue';
import { entityPort } from './entityPort';
import type { EntityRow } from './entityRow';
import { IconClickType } from './IconClickType';
import { ItemDisplayConfig } from './ItemDisplayConfig';

/** Names a thing: a record of the server, an entry of a table, or another entity's own record. */
export interface EntityRecord {
  kind: number;
  code: number;
  num?: number;
  /** Of one that somebody owns. */
  uuid?: string;
  /** Who owns it; 0 is the player. */
  playerId?: number | bigint;
  /** The server's record of it, where the player's own stores don't have it. */
  originData?: unknown;
}

/** Where an icon lies on the screen: its middle and its size. */
export interface IconPlace {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Anything that the player can own, gain or pay, as icons, reward lists and cost checks see it.
 * A kind needs little more than its table:
 *
 *     @EntityDecorator(EntityType.Title)
 *     @RegisterClass('TitleEntity')
 *     export class TitleEntity extends ItemEntity {
 *       override get config() { return this.found(TitleTable.get(this.code)); }
 *       override get hasNum() { return TitleModule.Ins.getTitleOfCode(this.code) ? 1 : 0; }
 *     }
 */
export abstract class ItemEntity implements PoolObject {
  private value = new EntityValue();
  private _uuid = '';
  private _playerId: number | bigint = 0;

  /** The row of its table. */
  abstract get config(): EntityRow | undefined;

  init({ kind, code, num, uuid = '', playerId = 0 }: EntityRecord): void {
    this.value = new EntityValue(kind, code, num);
    this._uuid = uuid;
    this._playerId = playerId;
  }

  get kind(): EntityType {
    return this.value.kind;
  }

  get code(): number {
    return this.value.code;
  }

  get num(): number {
    return this.value.num;
  }

  get uuid(): string {
    return this._uuid;
  }

  get playerId(): number | bigint {
    return this._playerId;
  }

  /** A new record that names the same thing. */
  get entity(): EntityRecord {
    const { kind, code, num, uuid, playerId } = this;
    return { kind, code, num, uuid, playerId };
  }

  addNum(num: number): void {
    this.value.addNum(num);
  }

  get name(): string {
    return this.config?.name ?? '';
  }

  get quality(): number {
    return this.config?.quality ?? 0;
  }

  /** The path of its picture. */
  get icon(): string {
    const icon = this.config?.icon;
    return icon ? ResPath.iconPath(icon) : '';
  }

  get description(): string {
    return '';
  }

  /** How many the player has. */
  get hasNum(): number {
    return 0;
  }

  /** Equal ones become one entry of a list. */
  get stackable(): boolean {
    return false;
  }

  /** Why it can't be used now; empty when it can. */
  lockText(): string {
    return '';
  }

  /** Offers to buy what is missing. */
  quickBuy(): void {}

  /** Tells the player that there are too few. */
  showLack(tipType = LackTipType.Text): void {
    if (tipType === LackTipType.Panel) entityPort.showDetail(this, true);
    else toast.show(`${this.name}不足`);
  }

  /** A tap on its icon, which lies at `place`. */
  showTip(clickType = IconClickType.Detial, place?: IconPlace): void {
    if (clickType === IconClickType.Panel) entityPort.showDetail(this, false);
    else entityPort.showTip(this, place);
  }

  /** Large icons, those of the style `Plus`, stand on a frame of their own. */
  displayConfig(style: IconStyle): ItemDisplayConfig {
    const config = new ItemDisplayConfig();
    const { quality } = this;
    config.icon = this.icon;
    config.frame = (style === IconStyle.Normal ? QualityFrame : QualityFramePlus)[quality] ?? '';
    config.num = this.num;
    config.name = this.name;
    config.nameColor = Color.fromHex(QualityColor[quality] ?? '');
    return config;
  }

  impl(): void {}
  recover(): void {}

  /** For `config`: every thing that the server names has a row. */
  protected found<Row>(row: Row | undefined): Row {
    if (!row) throw new Error(`No table row for kind ${this.kind}, code ${this.code}`);
    return row;
  }
}
