import type { ActArgs } from '../../activity/view/ActWindow';
import { BaseActView } from '../../activity/view/BaseActView';
import { sampleAct } from '../../activity/view/sampleAct';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EATYE } from '../../data/EATYE';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { TextListItem } from '../../ui/common/text/cells/TextListItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScoreGame } from '../score/ScoreGame';
import type { ScoreData } from '../score/scoreData';
import { TileMatchBoard } from './TileMatchBoard';
import { sampleTileMatch, type TileMatchConfig } from './tileMatchConfig';
import { tileMatchSkins, usualSkin } from './tileMatchSkins';

/** The match puzzle of a festival: so many throws, some times a day. */
@RegisterClass('TileMatchActView')
export class TileMatchActView extends BaseActView<TileMatchConfig, ScoreData> {
  private readonly banner = this.g('banner');
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly scene = this.c('scene', GameSprite);
  private readonly caption = this.c('caption', GameLabel);
  private readonly number = this.c('number', GameLabel);
  private readonly startPanel = this.g('startPanel');
  private readonly rules = this.c('rules', LayoutListView<TextListItem>);
  private readonly attempts = this.c('attempts', GameLabel);
  readonly startBtn = this.c('startBtn', ColorBtn);
  readonly board = this.c('board', TileMatchBoard);
  private readonly game = new ScoreGame(this, 'gameScore');

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    const config = this.info?.config;
    this.banner.active = this.startPanel.active = !this.game.isOn;
    if (!config || this.game.isOn) return;
    const [base, [limit, seconds], rules] = config[3];
    const skin = tileMatchSkins[this.code] ?? usualSkin;
    this.scene.source = skin.background;
    this.rules.items = rules;
    this.attempts.string = `剩余次数${this.data?.count ?? 0}次`;
    this.caption.string = '最高分数';
    this.number.string = `${this.data?.hGrade ?? 0}分`;
    this.board.setup(skin, {
      base,
      seconds,
      left: throws => limit - throws,
      tell: left => `点击${left}次后结束`,
    });
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.startBtn, TouchEventType.Click, this.start);
  }

  /** Whoever goes away in the middle has neither points nor a play less. */
  protected override onHide(): void {
    super.onHide();
    this.game.drop();
  }

  private start(): void {
    if (!this.data?.count) {
      toast.show('次数不足');
      return;
    }
    this.game.begin();
    this.banner.active = this.startPanel.active = false;
    this.board.play(score => this.game.end(score));
  }
}

sampleArgs(TileMatchActView, () =>
  sampleAct(EATYE.Act1017, sampleTileMatch, { count: 3, hGrade: 186 } satisfies ScoreData),
);
