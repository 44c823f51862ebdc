import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import type { ToyRecord } from '../../net/records/ToyRecord';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { sampleToys } from '../sampleToys';
import { ToyModule } from '../ToyModule';
import { ToyModuleEventType } from '../ToyModuleEventType';
import { ToyTable } from '../toyTables';
import type { ExchangeChoice, ToyExchangePickItem } from './ToyExchangePickItem';

interface Args {
  /** Of the treasure that the others are for. */
  uuid: string;
  onChooseToy?(toy: ToyRecord): void;
}

/** The player chooses with which treasure another one exchanges its random attributes. */
@RegisterClass('ToyExchangePickPopup')
export class ToyExchangePickPopup extends PopupView<Args> {
  private readonly toys = this.c('toys', ScrollListView<ToyExchangePickItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.toys.addClickHandler((_, index) => this.look(this.toys.items[index]!));
  }

  override onOpen(): void {
    this.toys.items = [];
  }

  override refresh(): void {
    const { uuid } = this.args;
    const hasAttrs = (toy: ToyRecord | undefined) => Boolean(toy?.randomAttrs?.length);
    const isRich = hasAttrs(ToyModule.Ins.getToy(uuid));
    const others = ToyModule.Ins.allToys.filter(toy => toy.uuid !== uuid && ToyModule.Ins.canReforge(toy.uuid));
    const choices = others.map(toyInfo => ({ toyInfo, isGrey: !isRich && !hasAttrs(toyInfo) }));
    this.toys.updateItems(choices.sort(bestFirst));
  }

  protected override onShow(): void {
    this.listen(ToyModule.Ins, ToyModuleEventType.Changed, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private look({ toyInfo, isGrey }: ExchangeChoice): void {
    if (isGrey) return;
    const cb = (toy: ToyRecord) => {
      this.args.onChooseToy?.(toy);
      this.close();
    };
    UIMgr.Ins.open('ToyDetailPopup', ViewLayerType.Window, { toyInfo, isShowSelfBtn: true, cb });
  }
}

function bestFirst(a: ExchangeChoice, b: ExchangeChoice): number {
  const [first, second] = [ToyTable.get(a.toyInfo.code)!, ToyTable.get(b.toyInfo.code)!];
  return Number(a.isGrey) - Number(b.isGrey) || second.quality - first.quality || second.stars - first.stars;
}

sampleArgs(ToyExchangePickPopup, () => {
  sampleToys();
  return { uuid: 'crown' };
});
