import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import type { HeroClass } from '../../../data/HeroClass';
import { HeroModule } from '../../../hero/HeroModule';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { shownClassOf } from '../../../hero/model/heroClass';
import type { Hero } from '../../../net/records/Hero';
import { NetSession } from '../../../net/session/NetSession';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ClassTabs } from '../../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { refusePartner } from '../board/refusePartner';
import { type TeamBoardData, TeamHeroItem, type TeamMap } from '../board/TeamHeroItem';
import { heroEntry, type TeamPosItem } from '../board/TeamPosItem';

export interface HeroPickArgs {
  /** Who may join the line-up. */
  heroes?: readonly Hero[];
  /** Those with a position first, then the best ones. */
  sortHeroes?: boolean;
  lineupSource?(): TeamMap;
  /** `HeroPicked` with this key says that the source has another line-up now. */
  lineupKey?: number | string;
  readOnly?: boolean;
  startClass?: HeroClass;
  tipText?: string;
  /** Such a hero is shown without its colours. It can join nevertheless. */
  isGray?(hero: Hero): boolean;
  /** The player holds one in the list, to know more of it. */
  onHold?(hero: Hero): void;
  /** With the uuids by position, of which the first one stands on position 1. The window closes if it answers true. */
  onConfirm?(uuids: readonly (string | undefined)[]): unknown;
}

/** Here the player puts heroes into a line-up. Whoever opens it knows the heroes, and what becomes of the line-up. */
@RegisterClass('HeroPickPanel')
export class HeroPickPanel<Args extends HeroPickArgs = HeroPickArgs> extends View<Args> {
  override isFullScreen = true;
  override bottomInset = $defIphoneBottom;
  protected readonly board = this.c('board', TeamHeroItem);
  protected readonly tip = this.c('tip', GameLabel);
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<TeamPosItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  protected readonly okBtn = this.c('okBtn', ColorBtn);
  protected heroes: readonly Hero[] = [];

  protected override onInit(): void {
    this.classes.onSelect = () => {
      this.list.items = this.entries;
    };
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.okBtn, TouchEventType.Click, () => {
      NetSession.Ins.whenSettled(() => {
        if (this.isOpen && this.options.onConfirm?.(this.board.posArray)) this.close();
      });
    });
    this.listen(MainStateMgr.Ins, MainStateEventType.HeroPicked, (_, [key]: [HeroPickArgs['lineupKey']]) => {
      if (key !== this.options.lineupKey) return;
      this.board.setTeamMap(this.lineup);
      this.showHeroes();
    });
  }

  /** What it was opened with; panels for something special know most of it themselves. */
  protected get options(): HeroPickArgs {
    return this.args;
  }

  /** From here on the line-up is what the player makes of it. */
  override onOpen(): void {
    const { readOnly = false, startClass, tipText } = this.options;
    this.takeHeroes();
    this.okBtn.node.active = !readOnly;
    this.board.locked = readOnly;
    this.board.setData(this.teamData);
    this.tip.string = tipText ?? '拖动灵将调整站位，点击灵将下阵';
    this.classes.reset(startClass);
    this.list.items = this.entries;
  }

  protected takeHeroes(): void {
    const { heroes = [], sortHeroes } = this.options;
    this.heroes = sortHeroes ? sortedHeroes(heroes, { by: ['level', 'starLevel'] }) : heroes;
  }

  private get lineup(): TeamMap {
    return this.options.lineupSource?.() ?? new Map();
  }

  /** What the board shows, and who hears of its changes. */
  protected get teamData(): TeamBoardData {
    const { board } = this;
    const onChange = () => this.showHeroes();
    return {
      teamMap: this.lineup,
      heroInfo: uuid => this.heroes.find(hero => hero.uuid === uuid),
      onPut: onChange,
      onRemove: onChange,
      onMove: onChange,
      askPut: uuid => void (refusePartner(board, uuid) || board.confirmPut({ uuid })),
    };
  }

  protected showHeroes(): void {
    this.list.updateItems(this.entries);
  }

  private get entries(): TeamPosItem['data'][] {
    const { readOnly, isGray, onHold } = this.options;
    const listed = this.heroes.filter(hero => shownClassOf(hero) && this.classes.shows(shownClassOf(hero)));
    return listed.map(hero => ({
      hero: heroEntry(hero),
      onClick: uuid => {
        if (!readOnly) this.board.toggleHero(uuid);
      },
      boardPos: this.board.posOf(hero.uuid),
      gray: isGray?.(hero),
      onLongPress: onHold && (() => onHold(hero)),
    }));
  }
}

sampleArgs(HeroPickPanel, () => ({
  heroes: HeroModule.Ins.heroes,
  sortHeroes: true,
  lineupSource: () => HeroModule.Ins.posMap(),
  onConfirm: () => true,
}));
