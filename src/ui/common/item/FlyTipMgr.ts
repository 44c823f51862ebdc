import { single } from '../../../core/base/single';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { PoolMgr } from '../../../core/pool/PoolMgr';
import { NumFormat } from '../../../core/text/NumFormat';
import { Color } from '../../../engine/Color';
import type { PointLike } from '../../../engine/math';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { UIMgr } from '../../view/UIMgr';
import { RisingTips } from '../toast/RisingTips';
import { FlyTipItem } from './FlyTipItem';

interface Line {
  text: string;
  color: Readonly<Color>;
  icon: string;
  iconScale: number;
  toY: number;
  scale: number;
}

/** "+12 攻击", "-50": what a click has brought and cost rises from its button. */
export class FlyTipMgr extends RisingTips<FlyTipItem> {
  static get Ins() {
    return single(FlyTipMgr);
  }

  static readonly GainColor: Readonly<Color> = new Color(0, 224, 60);
  static readonly LossColor: Readonly<Color> = new Color(255, 62, 85);

  constructor() {
    super(0.4);
  }

  /** Of an attribute, by its key. So little that it would read 0 is not shown. */
  flyGain(attrId: number, amount: number, worldPos: PointLike, toY = 160, scale = 1): void {
    const value = EntityConfigUtil.attrValue(attrId, amount);
    if (!value) return;
    const text = `+${value}${EntityConfigUtil.attrSuffix(attrId)}${EntityConfigUtil.attrName(attrId)}`;
    const icon = EntityConfigUtil.attrIcon(attrId);
    this.show({ text, color: FlyTipMgr.GainColor, icon, iconScale: 1, toY, scale }, worldPos);
  }

  /** Of a thing: [kind, code, amount]. The suffix is the amount's unit. */
  flyLoss([kind = 0, code = 0, num = 0]: readonly number[], suffix: string, worldPos: PointLike, toY = 160): void {
    const icon = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    this.show({ text: `-${num}${suffix}`, color: FlyTipMgr.LossColor, icon, iconScale: 0.4, toY, scale: 1 }, worldPos);
  }

  /** What a click has cost, as its button had it: -12.34万. */
  flyPrice([kind = 0, code = 0, num = 0]: readonly number[], worldPos: PointLike): void {
    const shown = { prefix: '', value: 0, suffix: '' };
    NumFormat.formatNumParts(num, shown);
    this.flyLoss([kind, code, shown.value], shown.suffix, worldPos);
  }

  private show({ text, color, icon, iconScale, toY, scale }: Line, worldPos: PointLike): void {
    const layer = UIMgr.Ins.getLayerNode(ViewLayerType.PopTip);
    if (!layer) return;
    const tip = PoolMgr.Ins.impl(FlyTipItem);
    Object.assign(tip, { toY, scale });
    tip.label.string = text;
    tip.label.node.color = color;
    tip.icon.source = icon;
    tip.icon.node.setScale(iconScale);
    this.fly(tip, layer, worldPos);
  }
}
