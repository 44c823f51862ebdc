import { TeamHeroItem, type TeamMap } from '../../battle/formation/board/TeamHeroItem';
import { heroEntry, type TeamPosItem } from '../../battle/formation/board/TeamPosItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { sortedHeroes } from '../../hero/list/heroOrder';
import { filterClassOf } from '../../hero/model/heroClass';
import type { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ClassTabs } from '../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { AbattoirEvent } from './AbattoirEvent';
import { AbattoirModule } from './AbattoirModule';
import { AbattoirProxy } from './AbattoirProxy';
import { heroOf } from './draftHeroes';
import { sampleRun } from './sampleRun';

/** The heroes of a new deck: the player takes some of those who are offered, and says where they stand. */
@RegisterClass('AbattoirPickPopup')
export class AbattoirPickPopup extends PopupView {
  override closeOnMaskTap = false;
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<TeamPosItem>);
  private readonly board = this.c('board', TeamHeroItem);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** The best ones first. */
  private heroes: readonly Hero[] = [];

  private get candidates(): readonly number[] {
    return AbattoirModule.Ins.run?.pick?.candidates ?? [];
  }

  protected override onInit(): void {
    this.classes.onSelect = () => {
      this.list.items = this.entries;
    };
  }

  override onOpen(): void {
    this.classes.reset();
    this.setTeam(new Map());
  }

  /** The team may have been chosen before the connection broke. */
  override refresh(): void {
    if (!this.candidates.length) {
      this.close();
      return;
    }
    this.heroes = sortedHeroes(
      this.candidates.map(code => heroOf({ code })),
      { by: ['level', 'starLevel'] },
    );
    const placed = this.board.snapshot().uuidToPos;
    const areOffered = [...placed.keys()].every(uuid => this.heroInfo(uuid));
    this.setTeam(areOffered ? placed : new Map());
    this.showList();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
    this.listen(AbattoirModule.Ins, AbattoirEvent.HeroChosen, this.close);
  }

  private setTeam(teamMap: TeamMap): void {
    const onChange = () => this.showList();
    this.board.setData({
      teamMap,
      heroInfo: uuid => this.heroInfo(uuid),
      onPut: onChange,
      onRemove: onChange,
      onMove: onChange,
    });
  }

  private heroInfo(uuid: string): Hero | undefined {
    return this.heroes.find(hero => hero.uuid === uuid);
  }

  private showList(): void {
    this.list.updateItems(this.entries);
  }

  private get entries(): TeamPosItem['data'][] {
    const { board, classes } = this;
    return this.heroes
      .filter(hero => filterClassOf(hero) && classes.shows(filterClassOf(hero)))
      .map(hero => ({
        hero: heroEntry(hero),
        boardPos: board.posOf(hero.uuid),
        onClick: uuid => board.toggleHero(uuid),
        onLongPress: () => {
          UIMgr.Ins.open('AbattoirHeroPopup', ViewLayerType.Window, { code: hero.code });
        },
      }));
  }

  private confirm(): void {
    const { board, candidates } = this;
    const num = AbattoirModule.Ins.run?.pick?.num ?? 0;
    if (board.placedCount !== num) {
      toast.show(`请选满${num}名灵将`);
      return;
    }
    const indexes = board.posArray.map(uuid => candidates.indexOf(Number(uuid)) + 1);
    AbattoirProxy.Ins.chooseHero({ indexes: indexes.slice(0, indexes.findLastIndex(Boolean) + 1) });
  }
}

sampleArgs(AbattoirPickPopup, () => sampleRun({ offers: 10, num: 5 }));
