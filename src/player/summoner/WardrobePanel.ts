import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { costOf } from '../../hero/growth/costOf';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import type { ListCell } from '../../ui/list/ListCell';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { type Choice, Choices } from '../Choices';
import { SkinState } from './SkinState';
import { canPay, type Ware, watchPrices } from './wares';

export interface WardrobeRow extends Ware {
  code: number;
  quality: number;
  attrs?: readonly (readonly [id: number, value: number])[];
}

export interface WardrobeEntry<Row> extends Choice {
  row: Row;
  state: SkinState;
}

interface ActionLook {
  text: string;
  color: BtnColor;
}

const attrRows = (attrs: readonly (readonly [id: number, value: number])[] = [], valuePrefix = '') =>
  attrs.map(([kind, value]) => ({ kind, value, valuePrefix, toFixed: 2 }));

/**
 * Base of the panels in which the player buys and wears something for their own figure. `code` opens it with that one
 * chosen. Its nodes come from `wardrobe`.
 */
export abstract class WardrobePanel<Row extends WardrobeRow> extends View<number | undefined> {
  override blockInput = false;
  protected readonly figure = this.c('figure', HeroSpine);
  protected readonly list = this.c('choices', ScrollListView<ListCell>);
  /** Only a window of its own has one. */
  private readonly wayOut = this.g('wayOut');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly attrBg = this.g('attrBg');
  private readonly attrs = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly actionBtn = this.c('actionBtn', ColorCostBtn);
  private readonly totalBtn = this.c('totalBtn', ColorBtn);
  private readonly choices = new Choices<WardrobeEntry<Row>>();

  /** All that the game shows. */
  protected abstract rows(): readonly Row[];
  protected abstract isOwned(code: number): boolean;
  protected abstract isWorn(code: number): boolean;
  protected abstract readonly wornLook: ActionLook;
  /** Nothing that the player has gives attributes. */
  protected abstract readonly noAttrs: string;
  protected abstract buy(code: number): void;
  protected abstract wear(code: number): void;
  /** What a tap does while it is worn. */
  protected abstract onWorn(): void;
  /** What everybody has brings nobody forward. */
  protected isUsual(_row: Row): boolean {
    return false;
  }
  /** Everything that is shown only of the chosen one. */
  protected abstract showChosen(row: Row): void;

  protected override onInit(): void {
    this.list.addClickHandler((_, place) => {
      this.choices.choose(place);
      this.showChoices();
    });
  }

  override onOpen(code?: number): void {
    this.choices.begin(code);
    this.list.items = [];
    this.refresh();
    this.list.scrollToIndex(
      Math.max(
        0,
        this.choices.items.findIndex(({ isChosen }) => isChosen),
      ),
    );
  }

  override refresh(): void {
    this.wayOut.active = this.isFocus;
    const entries = this.entries();
    this.choices.set(entries.sort((a, b) => a.state - b.state || b.row.quality - a.row.quality));
    this.showChoices();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.actionBtn, TouchEventType.Click, this.onAction);
    this.listen(this.totalBtn, TouchEventType.Click, this.showTotal);
    this.untilHidden(watchPrices(this.rows(), this.update, this));
  }

  /** Each stays in its place. */
  protected update(): void {
    this.choices.update(this.entries());
    this.showChoices();
  }

  protected get chosen(): WardrobeEntry<Row> | undefined {
    return this.choices.chosen;
  }

  private entries(): WardrobeEntry<Row>[] {
    const stateOf = (row: Row) => {
      if (this.isOwned(row.code)) return this.isWorn(row.code) ? SkinState.weared : SkinState.actived;
      return canPay(row) ? SkinState.canActivate : SkinState.locked;
    };
    return this.rows().map(row => ({ key: row.code, row, state: stateOf(row) }));
  }

  // ---------------------------------------------------------------- the chosen one

  private showChoices(): void {
    this.list.updateItems(this.choices.items);
    const { chosen } = this;
    this.actionBtn.node.active = chosen !== undefined;
    this.attrs.items = chosen && !this.isUsual(chosen.row) ? attrRows(chosen.row.attrs) : [];
    this.attrBg.active = this.attrs.items.length > 0;
    if (!chosen) return;
    const { row, state } = chosen;
    const { text, color } = this.lookOf(state);
    const isOwned = state === SkinState.weared || state === SkinState.actived;
    this.actionBtn.string = text;
    this.actionBtn.color = color;
    this.actionBtn.cost = isOwned ? undefined : costOf(row.consume);
    this.showChosen(row);
  }

  private lookOf(state: SkinState): ActionLook {
    if (state === SkinState.weared) return this.wornLook;
    if (state === SkinState.actived) return { text: '穿戴', color: BtnColor.YELLOW };
    return { text: '激活', color: state === SkinState.canActivate ? BtnColor.BLUE : BtnColor.GRAY };
  }

  private onAction(): void {
    const { row, state } = this.chosen!;
    if (state === SkinState.weared) this.onWorn();
    else if (state === SkinState.actived) this.wear(row.code);
    else if (state === SkinState.canActivate) this.buy(row.code);
    else toast.show(row.consume?.length ? '道具不足' : '暂时无法激活');
  }

  private showTotal(): void {
    const owned = this.rows().filter(({ code }) => this.isOwned(code));
    const total = EntityConfigUtil.mergeAttrs(...owned.map(({ attrs }) => attrs ?? []));
    const hasMore = owned.some(row => !this.isUsual(row));
    if (hasMore && total.length) UIMgr.Ins.open('AttrListView', ViewLayerType.Window, attrRows(total, '+'));
    else toast.show(this.noAttrs);
  }
}
