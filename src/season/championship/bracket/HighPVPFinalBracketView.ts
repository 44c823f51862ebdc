import { RegisterClass } from '../../../core/base/RegisterClass';
import { ScrollView } from '../../../engine/components/ScrollView';
import { sampleArgs } from '../../../ui/view/samples';
import { HighPVPModule } from '../HighPVPModule';
import { sampleChampionship } from '../sampleChampionship';
import { BracketBoard } from './BracketBoard';
import { BracketView } from './BracketView';
import { finalSeats } from './bracketSeats';

/** From the best sixteen to the champion, who stands in the middle. */
@RegisterClass('HighPVPFinalBracketView')
export class HighPVPFinalBracketView extends BracketView {
  private readonly scroll = this.c('scroll', ScrollView);
  private readonly board = this.c('board', BracketBoard);

  protected override onInit(): void {
    this.draw();
  }

  override onOpen(): void {
    this.scroll.scrollToPercent(0.5, 0);
  }

  /** While the matches come anew, the old ones stay. */
  override refresh(): void {
    if (HighPVPModule.Ins.matches.scheduleStages()) this.draw();
  }

  protected draw(): void {
    const { matches } = HighPVPModule.Ins;
    this.board.show(finalSeats(matches.scheduleStages() ?? [], HighPVPModule.Ins.currentStage()));
  }
}

sampleArgs(HighPVPFinalBracketView, () => void sampleChampionship());
