import { TeamHeroItem } from '../../battle/formation/board/TeamHeroItem';
import { heroEntry } from '../../battle/formation/board/TeamPosItem';
import type { HeroPickItem } from '../../battle/formation/pick/HeroPickItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { FeatureId } from '../../data/FeatureId';
import { GuildViewBase } from '../../guild/GuildViewBase';
import { sortedHeroes } from '../../hero/list/heroOrder';
import { shownClassOf } from '../../hero/model/heroClass';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ClassTabs } from '../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GuildWarModule } from '../GuildWarModule';
import { sampleWar } from '../sampleWar';
import type { LineupArgs } from '../windowArgs';

/** With whom the player fights in a round, once nobody can change it any more. */
@RegisterClass('LineupView')
export class LineupView extends GuildViewBase<LineupArgs> {
  override isFullScreen = true;
  override bottomInset = $defIphoneBottom;
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly board = this.c('board', TeamHeroItem);
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<HeroPickItem>);

  protected override onInit(): void {
    this.board.locked = true;
    this.classes.onSelect = () => this.showHeroes();
  }

  override onOpen(): void {
    this.classes.reset();
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.helpBtn, TouchEventType.Click, () =>
      UIMgr.Ins.open('HelpPopup', ViewLayerType.Tooltip, { helpId: FeatureId.GuildWarLineup }),
    );
  }

  override refresh(): void {
    this.board.showHeroes(this.heroes.filter(({ pos }) => pos));
    this.showHeroes();
  }

  private showHeroes(): void {
    const listed = this.heroes.filter(hero => this.classes.shows(shownClassOf(hero)));
    this.list.updateItems(
      sortedHeroes(listed, { by: ['level', 'starLevel'] }).map(hero => ({
        hero: heroEntry(hero),
        boardPos: hero.pos,
        onClick: () => this.args.onHeroTap?.(),
      })),
    );
  }

  /** Only their places tell them apart. */
  private get heroes(): Hero[] {
    return this.args.heroes.map(({ code, level, pos, star: starLevel }, i) =>
      ProtoCodec.create(Hero, { uuid: `${i + 1}`, code, level, pos, starLevel }),
    );
  }
}

sampleArgs(LineupView, () => {
  sampleWar();
  const heroes = GuildWarModule.Ins.self?.routes?.[0]?.units?.[0]?.heroes ?? [];
  return { heroes, onHeroTap: () => toast.show('阵容已锁定，无法调整') };
});
