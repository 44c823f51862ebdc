import { single } from '../../../core/base/single';
import { EaseType } from '../../../core/enums/EaseType';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { Easing } from '../../../core/math/Easing';
import { PoolMgr } from '../../../core/pool/PoolMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { Color } from '../../../engine/Color';
import type { PointLike } from '../../../engine/math';
import { tween } from '../../../engine/tween';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { UIMgr } from '../../view/UIMgr';
import { FlyTipItem } from './FlyTipItem';

interface Tip {
  text: string;
  color: Readonly<Color>;
  icon: string;
  iconScale: number;
}

/** "+12 攻击", "-50": what a click has brought and cost rises from its button, one line shortly after the other. */
export class FlyTipMgr {
  static get Ins() {
    return single(FlyTipMgr);
  }

  /** Seconds. */
  static readonly ScaleInTime = 0.25;
  static readonly HoldTime = 0.4;
  static readonly FadeTime = 0.25;
  static readonly MoveTime = FlyTipMgr.ScaleInTime + FlyTipMgr.HoldTime + FlyTipMgr.FadeTime;
  /** Between two starts, at least. */
  static readonly SpacingTime = 0.14;
  static readonly GainColor: Readonly<Color> = new Color(0, 224, 60);
  static readonly LossColor: Readonly<Color> = new Color(255, 62, 85);

  private readonly _nodes = new Set<FlyTipItem>();
  private readonly _waits: { tip: FlyTipItem; scale: number }[] = [];
  private _timer = 0;

  /** Of an attribute, by its key. So little that it would read 0 is not shown. */
  flyGain(attrId: number, amount: number, worldPos: PointLike, toY = 160, scale = 1): void {
    const value = EntityConfigUtil.attrValue(attrId, amount);
    if (!value) return;
    const text = `+${value}${EntityConfigUtil.attrSuffix(attrId)}${EntityConfigUtil.attrName(attrId)}`;
    const icon = EntityConfigUtil.attrIcon(attrId);
    this.fly({ text, color: FlyTipMgr.GainColor, icon, iconScale: 1 }, worldPos, toY, scale);
  }

  /** Of a thing: [kind, code, amount]. The suffix is the amount's unit. */
  flyLoss([kind = 0, code = 0, num = 0]: readonly number[], suffix: string, worldPos: PointLike, toY = 160): void {
    const icon = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    this.fly({ text: `-${num}${suffix}`, color: FlyTipMgr.LossColor, icon, iconScale: 0.4 }, worldPos, toY);
  }

  clear(): void {
    TimerMgr.Ins.remove(this._timer);
    this._timer = 0;
    for (const { tip } of this._waits.splice(0)) PoolMgr.Ins.recover(tip);
    for (const tip of this._nodes) PoolMgr.Ins.recover(tip);
    this._nodes.clear();
  }

  private fly({ text, color, icon, iconScale }: Tip, worldPos: PointLike, toY: number, scale = 1): void {
    const layer = UIMgr.Ins.getLayerNode(ViewLayerType.PopTip);
    if (!layer) return;
    const tip = PoolMgr.Ins.impl(FlyTipItem);
    tip.toY = toY;
    tip.label.string = text;
    tip.label.node.color = color;
    tip.icon.source = icon;
    tip.icon.node.setScale(iconScale);
    tip.root.position = layer.toLocal(worldPos);
    layer.addChild(tip.root);
    this.play(tip, scale);
  }

  private play(tip: FlyTipItem, scale: number): void {
    if (this._timer) {
      tip.root.active = false;
      this._waits.push({ tip, scale });
      return;
    }
    this.rise(tip, scale);
    this._timer = TimerMgr.Ins.once(FlyTipMgr.SpacingTime, () => {
      this._timer = 0;
      const next = this._waits.shift();
      if (next) this.play(next.tip, next.scale);
    });
  }

  private rise(tip: FlyTipItem, scale: number): void {
    const { root, toY } = tip;
    root.setScale(0);
    root.opacity = 255;
    root.active = true;
    this._nodes.add(tip);
    tween(root)
      .parallel(
        tween(root).by(FlyTipMgr.MoveTime, { y: toY }, Easing.tweenOpts(EaseType.OutSine)),
        tween(root)
          .to(FlyTipMgr.ScaleInTime, { scale }, Easing.tweenOpts(EaseType.OutBack))
          .delay(FlyTipMgr.HoldTime)
          .to(FlyTipMgr.FadeTime, { opacity: 0 }),
      )
      .call(() => {
        this._nodes.delete(tip);
        PoolMgr.Ins.recover(tip);
      })
      .start();
  }
}
