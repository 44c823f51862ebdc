import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NumFormat } from '../../core/text/NumFormat';
import { BattleResult } from '../../data/BattleEnum';
import { GuildBanner } from '../../guild/GuildBanner';
import { GuildModule } from '../../guild/GuildModule';
import type { GuildBrief } from '../../net/records/GuildBrief';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { GuildWarPhase, LaneName, LaneStatus, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import type { RivalGuildArgs } from '../windowArgs';

const { Win, Lose, Draw } = BattleResult;

/** The two guilds of a round, a cup for each lane that they have won, and at last who has won the round. */
export class WarScorePanel extends NodePanel {
  private readonly ownBanner = this.c('ownBanner', GuildBanner);
  private readonly ownName = this.c('ownName', GameLabel);
  private readonly ownPower = this.c('ownPower', GameLabel);
  private readonly rivalBanner = this.c('rivalBanner', GuildBanner);
  private readonly rivalName = this.c('rivalName', GameLabel);
  private readonly rivalPower = this.c('rivalPower', GameLabel);
  private readonly rivalBtn = this.c('rivalGuild', ScaleButton);
  private readonly unknownRival = this.g('unknownRival');
  private readonly ownCups = lanes.map(lane => this.g(`ownCup_${LaneName[lane]}`));
  private readonly rivalCups = lanes.map(lane => this.g(`rivalCup_${LaneName[lane]}`));
  private readonly ownVictory = this.g('ownVictory');
  private readonly rivalVictory = this.g('rivalVictory');
  private readonly peace = this.g('peace');

  protected override onShow(): void {
    this.listen(this.rivalBtn, TouchEventType.Click, () => {
      const args: RivalGuildArgs | undefined = this.rival && { guild: this.rival };
      if (args) UIMgr.Ins.open('RivalGuildPopup', ViewLayerType.Window, args);
    });
  }

  override refresh(): void {
    this.showGuilds();
    this.showCups();
    this.showVictory();
  }

  private get isMatched(): boolean {
    return (GuildWarModule.Ins.currentPhase()?.status ?? GuildWarPhase.Close) > GuildWarPhase.Match;
  }

  private get rival(): GuildBrief | undefined {
    return this.isMatched ? GuildWarModule.Ins.enemy?.guild : undefined;
  }

  private showGuilds(): void {
    const { rival } = this;
    const isBye = this.isMatched && GuildWarModule.Ins.currentMatch() !== undefined;
    const { guild: own } = GuildModule.Ins.guildInfo ?? {};
    this.ownBanner.show(own);
    this.ownName.string = own?.name ?? '';
    this.ownPower.string = powerOf(own);
    this.rivalBanner.node.active = rival !== undefined;
    this.unknownRival.active = !rival;
    this.rivalBanner.show(rival);
    this.rivalName.string = rival?.name ?? (isBye ? '轮空' : '匹配中');
    this.rivalPower.string = powerOf(rival);
  }

  private showCups(): void {
    const war = GuildWarModule.Ins;
    for (const [i, lane] of lanes.entries()) {
      const result = war.getLaneStatus(lane) >= LaneStatus.Settled && war.getLaneResult(lane)?.battleResult;
      this.ownCups[i]!.active = result === Win;
      this.rivalCups[i]!.active = result === Lose;
    }
  }

  private showVictory(): void {
    const war = GuildWarModule.Ins;
    const isDecided = lanes.every(lane => war.getLaneStatus(lane) >= LaneStatus.Settled);
    const result = isDecided && war.currentMatch()?.battleResult;
    this.ownVictory.active = result === Win;
    this.rivalVictory.active = result === Lose;
    this.peace.active = result === Draw;
  }
}

const powerOf = (guild: GuildBrief | undefined) =>
  guild?.power ? NumFormat.formatNum(guild.power, '战力：') : '战力：？？？？';
