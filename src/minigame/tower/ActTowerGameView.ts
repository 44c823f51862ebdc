import type { ActArgs } from '../../activity/view/ActWindow';
import { BaseActView } from '../../activity/view/BaseActView';
import { sampleAct } from '../../activity/view/sampleAct';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EATYE } from '../../data/EATYE';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { TowerGameEvent } from '../../ui/widgets/ItemDropEffect';
import { MarkStrip } from '../score/MarkStrip';
import { ScoreGame } from '../score/ScoreGame';
import { TowerGameComponent } from './TowerGameComponent';
import { TowerGameLogic } from './TowerGameLogic';
import { sampleTower, type TowerConfig, type TowerData } from './towerMarks';

/** The stacking game of a festival: each day the highest tower counts. */
@RegisterClass('ActTowerGameView')
export class ActTowerGameView extends BaseActView<TowerConfig, TowerData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  readonly stage = this.c('evn', TowerGameComponent);
  private readonly startPanel = this.g('startPanel');
  readonly startBtn = this.c('startBtn', ColorBtn);
  private readonly rules = this.c('rules', LayoutListView);
  private readonly caption = this.c('caption', GameLabel);
  private readonly number = this.c('number', GameLabel);
  private readonly marks = this.c('marks', MarkStrip);
  private readonly game = new ScoreGame(this, 'score', '层');

  /** The hall opens its page again when data comes, also in the middle of a game. */
  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    if (!this.game.isOn) this.stage.reset();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.startBtn, TouchEventType.Click, this.start);
    this.listen(TowerGameLogic.Ins, TowerGameEvent.Landed, this.showFloors);
    this.listen(TowerGameLogic.Ins, TowerGameEvent.Over, () => this.game.end(TowerGameLogic.Ins.floorCount));
  }

  protected override onHide(): void {
    super.onHide();
    this.game.leave(TowerGameLogic.Ins.floorCount);
    TowerGameLogic.Ins.gameEnd();
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    if (!this.info?.config || !this.data) return;
    const [marks, [rules]] = this.info.config;
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.rules.items = rules;
    this.marks.show(marks, this.best);
    this.startPanel.active = !this.game.isOn;
    this.showFloors();
  }

  private get best(): number {
    return this.data?.hGrade ?? 0;
  }

  private showFloors(): void {
    this.caption.string = this.game.isOn ? '当前层数' : '今日最高';
    this.number.string = `${this.game.isOn ? TowerGameLogic.Ins.floorCount : this.best}`;
  }

  private start(): void {
    this.game.begin();
    this.stage.startGame();
    this.refresh();
  }
}

sampleArgs(ActTowerGameView, () => sampleAct(EATYE.Act1071, sampleTower, { hGrade: 7 } satisfies TowerData));
