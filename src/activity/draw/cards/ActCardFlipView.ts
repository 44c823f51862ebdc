import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { RewardEntityList } from '../../../net/entity/RewardEntityList';
import { toValues } from '../../../net/entity/RewardList';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { whenConfirmed } from '../../../ui/common/dialog/whenConfirmed';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { BoardGrid } from '../../../ui/widgets/BoardGrid';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { TabBar } from '../../../ui/widgets/TabBar';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActModule } from '../../ActModule';
import { readActData } from '../../ActStore';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { drawItem } from '../drawItem';
import {
  CARDS,
  type CardAction,
  type CardConfig,
  type CardData,
  type CardPrize,
  cardBoards,
  FlipOp,
  openCards,
} from './cardFlip';
import { FlipCard } from './FlipCard';
import { sampleCardData, sampleCards } from './sampleCards';

/** In the order of the tabs. */
const looks = [
  { text: '冬日梅香', back: 'card_back_red', tip: '梅香牌中藏有稀世大奖' },
  { text: '初冬竹牌', back: 'card_back_green', tip: '竹牌花费更少，同样藏有大奖' },
] as const;

/** Seconds for half a turn: of one card, and of each when all are turned. */
const SLOW = 0.2;
const QUICK = 0.12;

/** A card that turns, or all that are left. Who leaves the page ends it. */
interface FlipRun {
  isAll: boolean;
}

/** Two boards of cards to turn. Whoever has found the big prize of a board may lay it out anew. */
@RegisterClass('ActCardFlipView')
export class ActCardFlipView extends BaseActView<CardConfig, CardData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  readonly tabs = this.c('tabs', TabBar);
  private readonly marks = ['mark1', 'mark2'].map(name => this.g(name));
  private readonly tip = this.c('tip', GameLabel);
  private readonly board = this.c('board', BoardGrid);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly resetBtn = this.c('resetBtn', ColorBtn);
  private readonly allBtn = this.c('allBtn', ColorCostBtn);
  /** Keeps touches away while cards move. */
  private readonly cover = this.g('cover');
  private cards: readonly FlipCard[] = [];
  private run?: FlipRun;
  /** The player has it, but hasn't been told. */
  private won = new RewardEntityList();

  protected override onInit(): void {
    super.onInit();
    this.cards = this.board.cellsAs(FlipCard);
    this.cards.forEach((card, i) => {
      const { x, y } = this.board.pointOf(i + 1);
      card.middle = { x: -x, y: -y };
    });
    this.tabs.onSelect = () => this.refresh();
  }

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.tabs.selectedIndex = 0;
  }

  protected override onShow(): void {
    super.onShow();
    const { Click } = TouchEventType;
    this.cards.forEach((card, i) => {
      this.listen(card.getComponent(ScaleButton)!, Click, () => this.onCard(i + 1));
    });
    this.listen(this.helpBtn, Click, this.showHelp);
    this.listen(this.allBtn, Click, this.onAll);
    this.listen(this.resetBtn, Click, this.startOver);
    this.untilHidden(() => this.rest());
  }

  // ---------------------------------------------------------------- what is shown

  private get tab() {
    return Math.max(this.tabs.selectedIndex, 0) as 0 | 1;
  }

  private get shown() {
    return cardBoards[this.tab];
  }

  private get cost() {
    return this.info?.config?.[this.shown.id - 1]?.[1] ?? [];
  }

  private openIn(data: CardData | undefined): ReadonlyMap<number, CardPrize> {
    const { config } = this.info ?? {};
    return config ? openCards(config, data ?? {}, this.shown.id) : new Map();
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.rest();
    const [price] = this.cost;
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.tabs.setData(looks.map(({ text }) => ({ text })));
    this.tip.string = looks[this.tab].tip;
    this.allBtn.cost = price && { kind: price[0], code: price[1], num: price[2] };
    this.cards.forEach((_, i) => {
      this.showCard(i + 1, this.data);
    });
    if (this.info?.config) this.showMarks();
  }

  private showCard(no: number, data: CardData | undefined): void {
    this.cards[no - 1]!.show(this.openIn(data).get(no + this.shown.added), looks[this.tab].back);
  }

  /** On the boards for which the player has enough. */
  private showMarks(): void {
    this.marks.forEach((mark, i) => {
      mark.active = EntityFactory.Ins.checkCost(this.info!.config![cardBoards[i]!.id - 1]![1]);
    });
  }

  /** New data comes while the card turns; or after a lost answer, and then it tells what the card has brought. */
  protected override onDataUpdate(acts: ActModule, [id, old]: [id?: number, old?: CardData]): void {
    if (this.run) {
      this.showMarks();
      return;
    }
    if (id === this.code && old) this.noteUnseen(old);
    super.onDataUpdate(acts, [id]);
  }

  private noteUnseen(old: CardData): void {
    const known = this.openIn(old);
    const unseen = [...this.openIn(this.data)].filter(([card]) => !known.has(card));
    const rewards = EntityFactory.Ins.createRewardList(toValues(unseen.flatMap(([, [, things]]) => things)));
    if (rewards) this.won.addList(rewards);
  }

  // ---------------------------------------------------------------- what the player does

  private onCard(no: number): void {
    if (!this.info?.config) return;
    if (this.openIn(this.data).has(no + this.shown.added)) toast.show('已经翻开');
    else if (EntityFactory.Ins.checkCost(this.cost, true)) this.flip(no, { isAll: false });
  }

  private onAll(): void {
    if (!this.info?.config) return;
    const isFull = this.openIn(this.data).size === CARDS;
    const message = isFull ? '牌子已全部翻开，是否重置？' : '是否逐一翻开剩余的牌子？';
    whenConfirmed({ message, cb: true, source: 'cardFlipAll' }, () => {
      if (isFull) this.startOver();
      else if (EntityFactory.Ins.checkCost(this.cost, true)) this.flipNext({ isAll: true }, this.data);
    });
  }

  private flip(no: number, run: FlipRun): void {
    this.run = run;
    this.cover.active = true;
    const { id, added } = this.shown;
    this.actNotifyFirst<CardAction>({ flipOp: FlipOp.flip, id, num: no + added }, { run, no });
  }

  private startOver(): void {
    if (!this.info?.config) return;
    if (![...this.openIn(this.data).values()].some(([, , , , isBig]) => isBig)) {
      toast.show('找到大奖后才能重置');
      return;
    }
    this.run = { isAll: false };
    this.cover.active = true;
    this.actNotifyFirst<CardAction>({ flipOp: FlipOp.resetBoard, id: this.shown.id }, { run: this.run });
  }

  // ---------------------------------------------------------------- what follows

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    const { run, no } = request as { run?: FlipRun; no?: number };
    if (!run || run !== this.run) {
      super.onActionResult(request, answer);
      return;
    }
    const data = readActData(this.code, answer.info) as CardData;
    this.won.addList(RewardParser.Ins.entitiesIn(answer.reward) ?? new RewardEntityList());
    RewardParser.Ins.apply(answer.reward, answer.cost, false);
    if (no) this.turn(no, run, data);
    else this.shuffle(data);
  }

  private turn(no: number, run: FlipRun, data: CardData): void {
    this.cards[no - 1]!.turn(
      run.isAll ? QUICK : SLOW,
      () => this.showCard(no, data),
      () => {
        if (run.isAll) this.flipNext(run, data);
        else this.refresh();
      },
    );
  }

  private flipNext(run: FlipRun, data: CardData | undefined): void {
    const open = this.openIn(data);
    const next = this.cards.findIndex((_, i) => !open.has(i + 1 + this.shown.added));
    if (next >= 0 && EntityFactory.Ins.checkCost(this.cost)) {
      this.flip(next + 1, run);
      return;
    }
    toast.show(next < 0 ? '已经全部翻开' : '道具不足，翻牌已停止');
    this.refresh();
  }

  private shuffle(data: CardData): void {
    this.cards.forEach((card, i) => {
      const isLast = i === CARDS - 1;
      card.shuffle(
        () => this.showCard(i + 1, data),
        () => {
          if (isLast) this.refresh();
        },
      );
    });
  }

  /** Nothing moves any more, and the player sees what the cards have brought. */
  private rest(): void {
    const rewards = this.won;
    this.won = new RewardEntityList();
    this.run = undefined;
    this.cover.active = false;
    for (const card of this.cards) card.rest();
    if (rewards.length) UIMgr.Ins.open(RewardPopup, ViewLayerType.Window, { rewards });
  }
}

sampleArgs(ActCardFlipView, () => {
  BagModule.Ins.setAll([{ code: drawItem[1], num: 120 }]);
  return sampleAct(EATYE.Act353, sampleCards, sampleCardData);
});
