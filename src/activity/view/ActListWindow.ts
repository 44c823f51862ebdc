import { TouchEventType } from '../../core/events/TouchEventType';
import type { BtnColor } from '../../data/BtnColor';
import type { AnyClass } from '../../engine/registry';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { ActRewardRow, ActRewardStateItem } from './ActRewardStateItem';
import type { ActArgs, AnyActWindow } from './ActWindow';

/** A kind of thing that the player has. */
interface Owned {
  kind: number;
  code: number;
}

/** Something for sale beside the list. */
export interface ListPurchase {
  text: string;
  color: BtnColor;
  tip?: string;
  buy(): void;
}

/** What windows and pop-ups with a list of tasks, packs or days share. */
export function ActListWindow<Base extends AnyClass<AnyActWindow>>(base: Base) {
  abstract class ActListWindow extends base {
    protected readonly lb_time = this.c('lb_time', GameLabel);
    readonly list = this.c('list', ScrollListView<ActRewardStateItem>);
    readonly progress = this.c('progress', GameLabel);
    protected readonly owned = this.c('owned', CostList);
    protected readonly buyNode = this.g('buyNode');
    protected readonly buyBtn = this.c('buyBtn', ColorBtn);
    protected readonly tip_buy = this.c('tip_buy', GameLabel);
    /** `buildListData` sets it when it shows `buyNode`, and does so each time. */
    protected _funBuy?: () => void;

    /** The rows, as often as something has changed. */
    protected abstract buildListData(): readonly ActRewardRow[];

    override refresh(args?: ActArgs): void {
      super.refresh(args);
      this.forget();
      this.list.updateItems(this.buildListData());
    }

    protected override onShow(): void {
      super.onShow();
      this.listen(this.buyBtn, TouchEventType.Click, () => this._funBuy?.());
    }

    /** What `buildListData` shows beside the rows. */
    protected forget(): void {
      this.showStatus('');
      this.buyNode.active = false;
      this._funBuy = undefined;
    }

    protected showPurchase(purchase: ListPurchase | undefined): void {
      if (!purchase) return;
      const { text, color, tip = '', buy } = purchase;
      this.buyNode.active = true;
      this.buyBtn.string = text;
      this.buyBtn.color = color;
      this.tip_buy.string = tip;
      this._funBuy = buy;
    }

    /** Above the list: a text, and how much the player has of some things. */
    protected showStatus(text: string, owned: readonly Owned[] = []): void {
      this.progress.string = text;
      this.owned.setData({ data: owned.map(({ kind, code }) => [kind, code]) });
    }

    /** Of rounds. */
    protected showProgress(done: number, total: number): void {
      this.showStatus(`完成轮次 : ${done}/${total}`);
    }

    protected showOwned(thing: Owned): void {
      this.showStatus('当前拥有：', [thing]);
    }

    protected showOwnedPair(first: Owned, second: Owned): void {
      this.showStatus('', [first, second]);
    }
  }
  return ActListWindow;
}

export type AnyActListWindow = InstanceType<ReturnType<typeof ActListWindow<AnyClass<AnyActWindow>>>>;
