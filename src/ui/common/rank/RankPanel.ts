import type { ListCell } from '../../list/ListCell';
import { ScrollListView } from '../../list/ScrollListView';
import { View } from '../../view/View';
import type { RankAnswer, RankBoardEntry } from './RankBoardEntry';
import { rankPort } from './rankPort';

/** Base of what `TabPopup` shows of a ranking. */
export abstract class RankPanel<Cell extends ListCell> extends View<RankBoardEntry> {
  override fitToSafeArea = false;
  override blockInput = false;
  protected readonly list = this.c('list', ScrollListView<Cell>);
  /** The tab that the panel stands for now. */
  private current?: RankBoardEntry;
  private isWaiting = false;

  /** Nothing of an earlier tab stays, and its answer is nobody's business any more. */
  protected turnTo(config: RankBoardEntry): void {
    if (this.current !== config) this.clear();
    this.current = config;
    this.isWaiting = false;
  }

  protected ask(config: RankBoardEntry): void {
    if (this.isWaiting && this.current === config) return;
    this.turnTo(config);
    this.isWaiting = true;
    this.request(config, answer => {
      if (!this.isWaiting || this.current !== config) return;
      this.isWaiting = false;
      this.showAnswer(config, answer ?? {});
    });
  }

  protected abstract showAnswer(config: RankBoardEntry, answer: RankAnswer): void;

  protected request(config: RankBoardEntry, onAnswer: (answer?: RankAnswer) => void): void {
    const { rankType = 0, rankSubType = 0, maxAge, getMaxAge } = config;
    rankPort.request(rankType, rankSubType, getMaxAge ? getMaxAge() : maxAge, onAnswer);
  }

  protected clear(): void {
    this.list.items = [];
    this.list.emptyTip!.active = false; // nobody knows yet
    this.list.appearDone = false;
  }

  /** Some answers never come: the next time it asks anew. */
  protected override onHide(): void {
    this.isWaiting = false;
  }

  /** The connection was lost, and the answer with it. */
  override redraw(): void {
    this.isWaiting = false;
    super.redraw();
  }
}
