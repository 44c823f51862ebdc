import { priceOf } from '../../bag/item/priceOf';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { FeatureId } from '../../data/FeatureId';
import { stopTweens, tween } from '../../engine/tween';
import type { ToyRecord } from '../../net/records/ToyRecord';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { sampleToys } from '../sampleToys';
import { ToyModule } from '../ToyModule';
import { ToyModuleEventType } from '../ToyModuleEventType';
import { ToyProxy } from '../ToyProxy';
import { attrSlotCount } from '../toyRules';
import { ToyExchangeSide } from './ToyExchangeSide';

/**
 * Two treasures exchange their random attributes. The one with more slots gives as many as the other one has, and the
 * player chooses which.
 */
@RegisterClass('ToyExchangePopup')
export class ToyExchangePopup extends PopupView<{ uuid: string }> {
  private readonly hint = this.c('hint', GameLabel);
  private readonly exchangeBtn = this.c('exchangeBtn', ColorCostBtn);
  private readonly success = this.c('success', SpinePlayer);
  private readonly successText = this.g('successText');
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly sides = [new ToyExchangeSide(), new ToyExchangeSide()] as const;
  private left?: ToyRecord;
  private right?: ToyRecord;
  /** Slots of the side that has more of them. */
  private chosen: readonly number[] = [];

  protected override onInit(): void {
    const [left, right] = this.sides;
    left.init(this.g('left'));
    right.init(this.g('right'));
    for (const side of this.sides) side.onToggle = slot => this.toggle(slot);
    right.onPick = () => this.pick();
  }

  override onOpen({ uuid }: { uuid: string }): void {
    this.left = ToyModule.Ins.getToy(uuid);
    this.choose(undefined);
  }

  protected override onShow(): void {
    const { Changed, Exchanged } = ToyModuleEventType;
    this.listen(ToyModule.Ins, Changed, this.draw);
    this.listen(ToyModule.Ins, Exchanged, (_, [before, , left, right]: (ToyRecord | undefined)[]) => {
      if (before?.uuid === this.left?.uuid) this.onExchanged(left, right);
    });
    this.listen(this.exchangeBtn, TouchEventType.Click, this.exchange);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.ToyExchangeFeature });
    });
    for (const side of this.sides) side.showRoot();
  }

  protected override onHide(): void {
    for (const side of this.sides) side.hide();
    this.rest();
  }

  // ---------------------------------------------------------------- what is shown

  override refresh(): void {
    if (ToyModule.Ins.getToy(this.left?.uuid ?? '')) this.draw();
    else this.close();
  }

  /** A treasure that goes back to its stack is gone until the answer has told of it. */
  private draw(): void {
    [this.left, this.right] = [this.left, this.right].map(toy => ToyModule.Ins.getToy(toy?.uuid ?? '') ?? toy);
    const { left, right, chosen, limits } = this;
    this.sides[0].refresh(left, limits[0], limits[0] ? chosen : []);
    this.sides[1].refresh(right, limits[1], limits[1] ? chosen : []);
    this.hint.string = right ? '置换后，两件宝物的随机属性将互换' : '';
    const [price] = priceOf('ToyExchangeCost');
    this.exchangeBtn.cost = price && { kind: price[0], code: price[1], num: price[2] };
  }

  /** How many slots of each side the player has to choose; 0 where there is no choice. */
  private get limits(): readonly [left: number, right: number] {
    const [left, right] = [this.left, this.right].map(toy => attrSlotCount(toy?.code ?? 0)) as [number, number];
    return [left > right ? right : 0, right > left ? left : 0];
  }

  // ---------------------------------------------------------------- what the player chooses

  private pick(): void {
    const onChooseToy = (toy: ToyRecord) => {
      this.choose(toy);
      this.draw();
    };
    if (this.left) UIMgr.Ins.open('ToyExchangePickPopup', ViewLayerType.Window, { uuid: this.left.uuid, onChooseToy });
  }

  private choose(right: ToyRecord | undefined): void {
    this.right = right;
    this.chosen = [];
  }

  private toggle(slot: number): void {
    const limit = Math.max(...this.limits);
    if (!limit) return;
    DoubleTap.Ins.noteTurn();
    if (this.chosen.includes(slot)) this.chosen = this.chosen.filter(other => other !== slot);
    else if (this.chosen.length < limit) this.chosen = [...this.chosen, slot];
    else toast.show(`最多选择${limit}条属性`);
    this.draw();
  }

  // ---------------------------------------------------------------- exchanging

  private exchange(): void {
    const { left, right, chosen } = this;
    const missing = Math.max(...this.limits) - chosen.length;
    if (!left) return;
    if (!right) toast.show('请先选择要置换的宝物');
    else if (missing > 0) toast.show(chosen.length ? `还需选择${missing}条属性` : '请先选择要置换的属性');
    else if (!left.randomAttrs?.length && !right.randomAttrs?.length) toast.show('两件宝物都没有随机属性');
    else {
      const send = () => ToyProxy.Ins.exchange(left, right, chosen);
      if (chosen.length) whenConfirmed({ message: '两件宝物的星级不同，只有选中的属性会置换，是否继续？' }, send);
      else send();
    }
  }

  /** The other treasure is presented with what it has got. */
  private onExchanged(left: ToyRecord | undefined, right: ToyRecord | undefined): void {
    this.left = left;
    this.choose(undefined);
    if (!left) {
      toast.show('置换成功');
      this.close();
      return;
    }
    this.draw();
    this.success.node.active = true;
    tween(this.successText).delay(0.5).to(0.5, { opacity: 255 }).to(1, { opacity: 0 }).start();
    this.success.playOnce('idle', () => {
      this.rest();
      if (right) UIMgr.Ins.open('ToyExchangeResultPopup', ViewLayerType.Window, { toyInfo: right });
    });
  }

  private rest(): void {
    this.success.setCompletionListener(undefined);
    this.success.node.active = false;
    stopTweens(this.successText);
    this.successText.opacity = 0;
  }
}

sampleArgs(ToyExchangePopup, () => ({ uuid: sampleToys().uuid }));
