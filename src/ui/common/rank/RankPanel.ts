import { View } from '../../view/View';
import type { RankAnswer, RankBoardEntry } from './RankBoardEntry';
import { rankPort } from './rankPort';

/** Base of what `TabPopup` shows of a ranking. */
export abstract class RankPanel extends View<RankBoardEntry> {
  override fitToSafeArea = false;
  override blockInput = false;
  /** Whose answer is on its way. */
  private asked?: RankBoardEntry;

  /** The answer to an earlier tab is nobody's business any more. */
  protected ask(config: RankBoardEntry): void {
    if (this.asked === config) return;
    this.asked = config;
    this.request(config, answer => {
      if (this.asked !== config) return;
      this.asked = undefined;
      this.showAnswer(config, answer ?? {});
    });
  }

  protected abstract showAnswer(config: RankBoardEntry, answer: RankAnswer): void;

  protected request(config: RankBoardEntry, onAnswer: (answer?: RankAnswer) => void): void {
    const { rankType = 0, rankSubType = 0, maxAge, getMaxAge } = config;
    rankPort.request(rankType, rankSubType, getMaxAge ? getMaxAge() : maxAge, onAnswer);
  }

  /** Some answers never come: the next time it asks anew. */
  protected override onHide(): void {
    this.asked = undefined;
  }
}
