import { sampleAct } from '../../activity/view/sampleAct';
import { RegisterClass } from '../../core/base/RegisterClass';
import { EATYE } from '../../data/EATYE';
import { sampleArgs } from '../../ui/view/samples';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { DailyGameView } from '../score/DailyGameView';
import type { ScoreData } from '../score/scoreData';
import { TileMatchBoard } from './TileMatchBoard';
import { sampleTileMatch, type TileMatchConfig } from './tileMatchConfig';
import { tileMatchSkins, usualSkin } from './tileMatchSkins';

/** The match puzzle of a festival: so many throws, some times a day. */
@RegisterClass('TileMatchActView')
export class TileMatchActView extends DailyGameView<TileMatchConfig> {
  private readonly scene = this.c('scene', GameSprite);
  private readonly landscape = this.c('banner', GameSprite);
  readonly board = this.c('board', TileMatchBoard);
  protected readonly usedUp = '次数不足';

  protected prepare([, , , [base, [limit, seconds], rules]]: TileMatchConfig): void {
    const skin = tileMatchSkins[this.code] ?? usualSkin;
    this.scene.source = skin.background;
    this.landscape.source = skin.banner;
    this.rules.items = rules;
    this.board.setup(skin, {
      base,
      seconds,
      left: throws => limit - throws,
      tell: left => `点击${left}次后结束`,
    });
  }

  /** Whoever goes away in the middle has neither points nor a play less. */
  protected override onHide(): void {
    super.onHide();
    this.game.drop();
  }
}

sampleArgs(TileMatchActView, () =>
  sampleAct(EATYE.Act1017, sampleTileMatch, { count: 3, hGrade: 186 } satisfies ScoreData),
);
