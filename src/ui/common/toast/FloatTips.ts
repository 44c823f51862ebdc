import { single } from '../../../core/base/single';
import { EaseType } from '../../../core/enums/EaseType';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { Easing } from '../../../core/math/Easing';
import { PoolMgr } from '../../../core/pool/PoolMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { Color } from '../../../engine/Color';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { tween } from '../../../engine/tween';
import { UIMgr } from '../../view/UIMgr';
import { FloatTipRecord } from './FloatTipRecord';

/** Of two notices that follow each other. */
const NAME_COLORS = { blue: Color.fromNumber(0x4ba8f7), pink: Color.fromNumber(0xf97a9e) };

/** "Somebody has bought something": notices that rise over a screen, one shortly after the other. */
export class FloatTips {
  static get Ins() {
    return single(FloatTips);
  }

  /** Seconds. */
  static readonly appearTime = 0.25;
  static readonly holdTime = 2;
  static readonly fadeTime = 0.25;
  static readonly riseTime = FloatTips.appearTime + FloatTips.holdTime + FloatTips.fadeTime;
  /** Between two starts, at least. */
  static readonly startGap = 0.14;

  private readonly _nodes = new Set<FloatTipRecord>();
  private readonly _waits: FloatTipRecord[] = [];
  private _timer = 0;

  /** Begins at a world position. Without a parent it hangs above everything. */
  showPurchase(
    buyer: string,
    itemName: string,
    isBlue: boolean,
    position: PointLike,
    parent: Node | undefined = UIMgr.Ins.getLayerNode(ViewLayerType.PopTip),
    toY = 50,
  ): void {
    if (!parent) return;
    const record = PoolMgr.Ins.impl(FloatTipRecord);
    record.toY = toY;
    record.nameLabel.string = buyer;
    record.nameLabel.node.color = isBlue ? NAME_COLORS.blue : NAME_COLORS.pink;
    record.textLabel.string = `购买了${itemName}`;
    record.root.position = parent.toLocal(position);
    parent.addChild(record.root);
    this.play(record);
  }

  /** For the screen that closes. */
  clear(): void {
    TimerMgr.Ins.remove(this._timer);
    this._timer = 0;
    for (const record of [...this._waits.splice(0), ...this._nodes]) PoolMgr.Ins.recover(record);
    this._nodes.clear();
  }

  private play(record: FloatTipRecord): void {
    if (this._timer) {
      record.root.active = false;
      this._waits.push(record);
      return;
    }
    this.rise(record);
    this._timer = TimerMgr.Ins.once(FloatTips.startGap, () => {
      this._timer = 0;
      const next = this._waits.shift();
      if (next) this.play(next);
    });
  }

  private rise(record: FloatTipRecord): void {
    const { root, toY } = record;
    const { riseTime, appearTime, holdTime, fadeTime } = FloatTips;
    root.setScale(0);
    root.opacity = 255;
    root.active = true;
    this._nodes.add(record);
    tween(root)
      .parallel(
        tween(root).by(riseTime, { y: toY }, Easing.tweenOpts(EaseType.OutSine)),
        tween(root)
          .to(appearTime, { scale: 1 }, Easing.tweenOpts(EaseType.OutBack))
          .delay(holdTime)
          .to(fadeTime, { opacity: 0 }),
      )
      .call(() => {
        this._nodes.delete(record);
        PoolMgr.Ins.recover(record);
      })
      .start();
  }
}
