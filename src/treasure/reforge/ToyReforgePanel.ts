import type { Thing } from '../../bag/item/ItemTable';
import { priceOf } from '../../bag/item/priceOf';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { Quality } from '../../data/Quality';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ToyRecord } from '../../net/records/ToyRecord';
import { NetSession } from '../../net/session/NetSession';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { type CostEntry, CostList } from '../../ui/common/cost/CostList';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { ToyModule } from '../ToyModule';
import { ToyMsg } from '../ToyMsg';
import { ToyProxy } from '../ToyProxy';
import { attrSlotCount, starsForSlot } from '../toyRules';
import { ToyExtTable } from '../toyTables';
import { materialsIn } from './prices';
import type { ToyLockAttrItem } from './ToyLockAttrItem';
import { toySlots } from './toySlots';

/** From this grade on the player is asked before an attribute is rolled away. */
const PRECIOUS = Quality.Orange;

/** 洗炼: attributes that the player hasn't locked are rolled anew. */
export class ToyReforgePanel extends NodePanel {
  private readonly slots = this.c('lockSlots', LayoutListView<ToyLockAttrItem>);
  private readonly price = this.c('reforgePrice', CostList);
  private readonly reforgeBtn = this.c('reforgeBtn', ColorBtn);
  private readonly clearBtn = this.c('clearBtn', ColorBtn);
  private readonly exchangeBtn = this.c('exchangeBtn', ColorBtn);
  private toy?: ToyRecord;
  /** Slots that the next reforging leaves alone. The server knows only those of the last one. */
  private locked: readonly number[] = [];

  protected override onShow(): void {
    this.listen(this.reforgeBtn, TouchEventType.Click, this.reforge);
    this.listen(this.clearBtn, TouchEventType.Click, this.clear);
    this.listen(this.exchangeBtn, TouchEventType.Click, () => {
      const { uuid, randomAttrs } = this.toy ?? {};
      if (randomAttrs?.length) UIMgr.Ins.open('ToyExchangePopup', ViewLayerType.Window, { uuid });
      else toast.show('该宝物没有可置换的属性');
    });
  }

  /** The treasure is another one, or has others' attributes. */
  begin(toy: ToyRecord | undefined): void {
    this.locked = toySlots.filter(slot => toy?.randomAttrs?.getByKey(slot)?.isLock);
  }

  /** What reforging may take. */
  get materials(): CostEntry[] {
    return materialsIn([...priceOf('ToyReforgeCost'), ...priceOf('ToyReforgeLockCost')]);
  }

  override refresh(toy: ToyRecord): void {
    this.toy = toy;
    this.locked = this.locked.filter(slot => toy.randomAttrs?.getByKey(slot));
    const open = attrSlotCount(toy.code);
    this.slots.items = toySlots.map(slot => ({
      attr: toy.randomAttrs?.getByKey(slot),
      note: slot === open + 1 ? `${starsForSlot(slot)}星解锁` : slot > open ? '???' : undefined,
      isOpen: slot <= open,
      isLocked: this.locked.includes(slot),
      onLock: () => this.toggleLock(slot),
    }));
    this.price.setData({ costs: this.costs });
  }

  /** What is rolled anew lights up. */
  flash({ randomAttrs }: ToyRecord): void {
    for (const slot of toySlots) {
      if (randomAttrs?.getByKey(slot)?.isLock === false) this.slots.itemComponentAt(slot - 1)?.flash();
    }
  }

  // ---------------------------------------------------------------- locks

  private toggleLock(slot: number): void {
    const { code, randomAttrs } = this.toy!;
    const most = attrSlotCount(code) - 1;
    if (slot > most + 1) toast.show('未开启');
    else if (!randomAttrs?.getByKey(slot)) toast.show('无法锁定空属性');
    else if (this.locked.includes(slot)) this.lock(this.locked.filter(other => other !== slot));
    else if (!most) toast.show('该宝物只有一条属性，无法锁定');
    else if (this.locked.length >= most) toast.show(`最多锁定${most}条属性！`);
    else this.lock([...this.locked, slot].sort());
  }

  private lock(slots: readonly number[]): void {
    DoubleTap.Ins.noteTurn();
    this.locked = slots;
    this.refresh(this.toy!);
  }

  /** Each lock has its price. */
  private get costs(): Thing[] {
    const { length } = this.locked;
    const forLocks = length ? priceOf('ToyReforgeLockCost') : [];
    return [...priceOf('ToyReforgeCost'), ...forLocks.map(([kind, code, num]): Thing => [kind, code, num * length])];
  }

  // ---------------------------------------------------------------- reforging

  private reforge(): void {
    const { toy, locked } = this;
    if (!toy) return;
    if (!ToyModule.Ins.canReforge(toy.uuid)) toast.show('该宝物无法洗炼');
    else if (isReforging()) toast.show('正在洗炼中');
    else if (EntityFactory.Ins.checkCost(this.costs, true)) {
      const isPrecious = toySlots.some(slot => {
        const { entryId = 0 } = toy.randomAttrs?.getByKey(slot) ?? {};
        return !locked.includes(slot) && (ToyExtTable.get(entryId)?.grade ?? 0) >= PRECIOUS;
      });
      const send = () => ToyProxy.Ins.reforge(toy, locked);
      if (isPrecious) whenConfirmed({ message: '有高品质的属性尚未锁定，洗炼后将会消失，是否继续？' }, send);
      else send();
    }
  }

  private clear(): void {
    const { toy } = this;
    if (!toy?.randomAttrs?.length) toast.show('该宝物没有可清除的属性');
    else
      whenConfirmed({ message: '清除后该宝物的所有随机属性都将消失，是否继续？' }, () => ToyProxy.Ins.clearAttrs(toy));
  }
}

/** The server has not told yet what came of it. */
const isReforging = () => NetSession.Ins.findPending(ToyMsg.id, ToyMsg.commands.reforge.out.cmd) !== undefined;
