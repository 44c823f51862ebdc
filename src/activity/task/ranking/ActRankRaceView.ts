import { RankBoardConfig } from '../../../arena/rank/RankBoardConfig';
import { RankModule } from '../../../arena/rank/RankModule';
import { RankModuleEventType } from '../../../arena/rank/RankModuleEventType';
import { sampleRanking } from '../../../arena/rank/sampleRanking';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { RankEntry } from '../../../net/records/RankEntry';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { RankAnswer, RankBoardEntry } from '../../../ui/common/rank/RankBoardEntry';
import { RankItem, type RankRowData } from '../../../ui/common/rank/RankItem';
import { rankPort } from '../../../ui/common/rank/rankPort';
import { TabPopup } from '../../../ui/common/tab/TabPopup';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';
import { TabBar } from '../../../ui/widgets/TabBar';
import { ActModule } from '../../ActModule';
import { ActModuleEventType } from '../../ActModuleEventType';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { noteRaceSeen } from './RankRaceAct';
import { paperOf, type RaceConfig, raceLook } from './rankRace';
import { sampleRace } from './sampleRaces';

/** Its tabs are the races, in this order. */
const BOARD = 'RankRaceBoard';

/** Who summons the most, and who gets the most out of talismans. */
@RegisterClass('ActRankRaceView')
export class ActRankRaceView extends BaseActView<RaceConfig> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  private readonly desc = this.c('desc', ImageRichText);
  readonly tabs = this.c('tabBar', TabBar);
  readonly list = this.c('list', ScrollListView<RankItem>);
  readonly selfRow = this.c('selfRow', RankItem);

  private get board(): RankBoardEntry {
    return RankBoardConfig[BOARD]![this.tabs.selectedIndex]!;
  }

  protected override onInit(): void {
    this.tabs.setData(RankBoardConfig[BOARD]!.map(({ titleStr = '' }) => ({ text: titleStr })));
    this.tabs.onSelect = () => this.showBoard();
  }

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.tabs.select(0, false);
    noteRaceSeen(this.code);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.startCountdown(this.timeLeft);
    this.showBoard();
  }

  /** All data is new, also what was asked for just now. */
  override redraw(): void {
    const { rankType = 0, rankSubType } = this.board;
    RankModule.Ins.takeRank(rankType, rankSubType);
    super.redraw();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.helpBtn, TouchEventType.Click, this.showHelp);
    this.listen(this.rewardBtn, TouchEventType.Click, () =>
      UIMgr.Ins.open(TabPopup, ViewLayerType.Window, { boardKey: BOARD, startTab: this.tabs.selectedIndex }),
    );
    this.listen(RankModule.Ins, RankModuleEventType.RankListArrived, this.onRanking);
  }

  /** It may be that of the other race. */
  private onRanking(_: RankModule, [asked, answer]: [asked: RankBoardEntry, answer: RankAnswer]): void {
    const { rankType, rankSubType } = this.board;
    if (asked.rankType === rankType && asked.rankSubType === rankSubType) this.showRanking(answer);
  }

  private showBoard(): void {
    const { rankType = 0, rankSubType, maxAge } = this.board;
    ActModule.Ins.emit(ActModuleEventType.TopBarMode, raceLook(rankType).top);
    this.setTitleImage(this.title, this.tabs.selectedIndex);
    this.desc.string = this.info?.config?.find(([type]) => type === rankType)?.[2] ?? '';
    if (this.info) RankModule.Ins.requestRank(rankType, rankSubType, maxAge);
    this.showRanking(RankModule.Ins.getRank(rankType, rankSubType));
  }

  /** Without an answer nobody knows yet. */
  private showRanking(answer?: RankAnswer): void {
    const { rankType, rankTypeTxt: keyString } = this.board;
    const look = raceLook(rankType);
    const itemBgFunc = (entry: RankEntry) => paperOf(entry, look);
    const rowOf = (entry: RankEntry): RankRowData => ({ entry, keyString, showServerNum: true, itemBgFunc });
    this.list.updateItems((answer?.ranks ?? []).map(rowOf));
    if (!answer) this.list.emptyTip!.active = false;
    this.selfRow.node.active = answer !== undefined;
    const own = answer?.selfEntry ?? ProtoCodec.create(RankEntry, { playerBaseInfo: rankPort.player() });
    this.selfRow.data = { ...rowOf(own), itemBgFunc: undefined, isSelf: true };
  }
}

sampleArgs(ActRankRaceView, () => {
  const [{ rankType = 0, rankSubType } = {}] = RankBoardConfig[BOARD]!;
  sampleRanking(rankType, 1280, 36, { rankSubType, askedAt: 0 });
  return sampleAct(EATYE.Act404, sampleRace, {});
});
