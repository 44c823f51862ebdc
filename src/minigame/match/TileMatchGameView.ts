import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { TextListItem } from '../../ui/common/text/cells/TextListItem';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { goToLogin } from '../panel/goToLogin';
import { VoidTowerModule } from '../voidTower/VoidTowerModule';
import { TileMatchBoard, type TileMatchRound } from './TileMatchBoard';
import { usualSkin } from './tileMatchSkins';

const TARGET = 500;

const round: TileMatchRound = {
  base: 1,
  seconds: 180,
  left: (_throws, score) => TARGET - score,
  tell: left => `${left}/${TARGET}`,
};

const rules = [
  ['1.点击相连的相同图案，将它们一起掷向年兽'],
  ['2.一次掷出越多，得分越高'],
  [`3.在3分钟内得到${TARGET}分，赶走年兽！`],
] as const;

/** The match puzzle that a server may put before the login. The device keeps the best score. */
@RegisterClass('TileMatchGameView')
export class TileMatchGameView extends View {
  private readonly scene = this.c('scene', GameSprite);
  readonly board = this.c('board', TileMatchBoard);
  private readonly startPanel = this.g('startPanel');
  private readonly startBtn = this.c('startBtn', ColorBtn);
  private readonly rules = this.c('rules', LayoutListView<TextListItem>);
  private readonly verdict = this.c('verdict', GameLabel);
  private readonly caption = this.c('caption', GameLabel);
  private readonly number = this.c('number', GameLabel);
  private readonly skipBtn = this.c('skipBtn', ColorBtn);

  override onOpen(): void {
    this.scene.source = usualSkin.background;
    this.rules.items = rules;
    this.rest();
  }

  protected override onShow(): void {
    this.listen(this.startBtn, TouchEventType.Click, this.start);
    this.listen(this.skipBtn, TouchEventType.Click, () => goToLogin(this.name));
  }

  private rest(verdict = '', hasWon = false): void {
    this.board.setup(usualSkin, round);
    this.startPanel.active = true;
    this.verdict.string = verdict;
    this.verdict.node.active = verdict !== '';
    this.skipBtn.string = hasWon ? '进入游戏' : '跳过';
    this.caption.string = '最高分数';
    this.number.string = `${VoidTowerModule.Ins.bestScore}分`;
  }

  private start(): void {
    this.startPanel.active = false;
    this.board.play(score => {
      VoidTowerModule.Ins.bestScore = Math.max(score, VoidTowerModule.Ins.bestScore);
      const hasWon = score >= TARGET;
      this.rest(hasWon ? `恭喜！${score}分，击退了年兽` : `时间到！得到${score}分`, hasWon);
    });
  }
}
