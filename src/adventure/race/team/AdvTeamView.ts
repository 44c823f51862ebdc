import { TeamHeroItem } from '../../../battle/formation/board/TeamHeroItem';
import type { TeamPosItem } from '../../../battle/formation/board/TeamPosItem';
import { boardDataOf } from '../../../battle/formation/edit/TeamSource';
import { teamEntries } from '../../../battle/formation/edit/teamEntries';
import { teamWishes } from '../../../battle/formation/edit/teamWishes';
import { HeroPosModule } from '../../../battle/formation/teams/HeroPosModule';
import { HeroPosModuleEventType } from '../../../battle/formation/teams/HeroPosModuleEventType';
import { FuncTeam } from '../../../battle/formation/teams/HeroPosMsg';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { FeatureId } from '../../../data/FeatureId';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { sampleHeroes } from '../../../hero/sampleHeroes';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ClassTabs } from '../../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { AdvTeamSource } from './AdvTeamSource';

/** Here the player chooses who fights in the contest. Each change is saved at once. */
@RegisterClass('AdvTeamView')
export class AdvTeamView extends View {
  override isFullScreen = true;
  private readonly board = this.c('board', TeamHeroItem);
  private readonly power = this.c('power', GameLabel);
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<TeamPosItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private source = new AdvTeamSource();

  protected override onInit(): void {
    this.board.keepLocal = false; // the server's answer changes it
    this.classes.onSelect = () => {
      this.list.items = this.entries;
    };
  }

  override onOpen(): void {
    this.source = new AdvTeamSource();
    this.classes.reset();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(HeroPosModule.Ins, HeroPosModuleEventType.FuncTeamChanged, this.showTeam);
    this.listen(HeroPosModule.Ins, HeroPosModuleEventType.PosReady, this.showTeam);
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, this.showTeam);
    for (const [event, act] of teamWishes(this.board)) {
      this.listen(HeroModule.Ins, event, (_: HeroModule, uuids: Parameters<typeof act>) => act(...uuids));
    }
  }

  override refresh(): void {
    this.board.setData(boardDataOf(this.source, this.board));
    this.list.items = this.entries;
    this.power.string = this.source.powerText();
  }

  private showTeam(): void {
    this.board.setTeamMap(this.source.posMap());
    this.list.updateItems(this.entries);
    this.power.string = this.source.powerText();
  }

  private get entries() {
    const { board } = this;
    const onClick = (uuid: string) => {
      if (board.posOf(uuid)) toast.show('已上阵');
      else board.tryPut(uuid);
    };
    return teamEntries(this.source, board, this.classes, false).map(entry => ({ ...entry, onClick }));
  }
}

sampleArgs(AdvTeamView, () => {
  sampleHeroes();
  const heroes = HeroModule.Ins.placedHeroes().map(({ uuid, pos }) => ({ uuid, pos }));
  const team = { funcId: FeatureId.AdvRace, heroes, fightCap: 1_234_567 };
  HeroPosModule.Ins.storeTeam(ProtoCodec.create(FuncTeam, team));
  return undefined;
});
