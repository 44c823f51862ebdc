import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { configOf } from '../../core/tables/configOf';
import { BattleResult } from '../../data/BattleEnum';
import { SoundName } from '../../data/SoundName';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { GuildBanner } from '../../guild/GuildBanner';
import { GuildViewBase } from '../../guild/GuildViewBase';
import type { GuildBrief } from '../../net/records/GuildBrief';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { EffectTipMgr } from '../../ui/common/tips/EffectTipMgr';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { BestPlayersPanel } from '../BestPlayersPanel';
import { GuildWarPhase } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { sampleWar } from '../sampleWar';
import type { ResultPopupArgs } from '../windowArgs';

const { Win, Lose, Draw } = BattleResult;

type Reward = readonly number[];

const rewards = {
  [Win]: configOf<readonly Reward[]>('GuildWarWinReward', []),
  [Draw]: configOf<readonly Reward[]>('GuildWarDrawReward', []),
  [Lose]: configOf<readonly Reward[]>('GuildWarLoseReward', []),
};
/** For one lane won, for two and for three. */
const laneRewards = configOf<readonly (readonly Reward[])[]>('GuildWarLaneReward', []);

/** How a round has ended for the player's guild, and who was best. The rewards come by mail. */
@RegisterClass('GuildWarResultPopup')
export class GuildWarResultPopup extends GuildViewBase<ResultPopupArgs> {
  override coverNotch = true;
  override closeSound = false;
  private readonly closeArea = this.c('closeArea', ScaleButton);
  private readonly victory = this.g('victory');
  private readonly winEffect = this.c('win_eff', SpinePlayer);
  private readonly winTxt = this.g('winTxt');
  private readonly loseEffect = this.c('lose_eff', SpinePlayer);
  private readonly drawBadge = this.g('draw');
  private readonly band = this.g('band');
  private readonly banners = ['own', 'enemy'].map(side => this.c(`${side}Banner`, GuildBanner));
  private readonly names = ['own', 'enemy'].map(side => this.c(`${side}Name`, GameLabel));
  private readonly scores = ['own', 'enemy'].map(side => this.c(`${side}Score`, GameLabel));
  private readonly bestBtns = ['own', 'enemy'].map(side => this.c(`${side}BestBtn`, ColorBtn));
  private readonly bye = this.g('bye');
  private readonly rewardPart = this.g('rewardPart');
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly bestNode = this.g('bestPlayers');
  private readonly best = new BestPlayersPanel();

  protected override onInit(): void {
    this.best.init(this.bestNode);
    this.winEffect.setReadyCallback(() => EffectTipMgr.showBones(this.winEffect, this.name));
  }

  override onOpen({ battleResult }: ResultPopupArgs): void {
    AudioMgr.Ins.playSound(battleResult === Lose ? SoundName.Defeat : SoundName.Victory);
    this.stop();
    this.band.scaleY = 0;
    tween(this.band).delay(0.2).to(0.3, { scaleY: 1 }).start();
    if (battleResult === Win) {
      this.winEffect.playIntro();
      growIn(this.winTxt, 0.3);
    } else if (battleResult === Lose) this.loseEffect.playIntro();
    else growIn(this.drawBadge);
  }

  protected override onShow(): void {
    this.best.showRoot();
    this.untilHidden(() => this.best.hide());
    this.untilHidden(() => this.stop());
    this.listen(this.closeArea, TouchEventType.Click, () => this.close(true));
    for (const [i, button] of this.bestBtns.entries())
      this.listen(button, TouchEventType.Click, () => {
        const guild = this.guilds[i];
        if (guild) this.best.ask(button.node.toWorld(), { round: this.args.round, guildId: guild.id });
      });
  }

  protected override onDestroy(): void {
    this.best.dispose();
  }

  private stop(): void {
    for (const node of [this.band, this.winTxt, this.drawBadge]) stopTweens(node);
  }

  private get guilds(): (GuildBrief | undefined)[] {
    return [this.args.myGuild, this.args.enemyGuild];
  }

  override refresh(): void {
    const { battleResult, enemyGuild, score } = this.args;
    this.victory.active = battleResult === Win;
    this.loseEffect.node.active = battleResult === Lose;
    this.drawBadge.active = battleResult === Draw;
    for (const [i, guild] of this.guilds.entries()) {
      this.banners[i]!.node.active = this.bestBtns[i]!.node.active = guild !== undefined;
      this.banners[i]!.show(guild);
      this.names[i]!.string = guild?.name ?? '轮空';
      this.scores[i]!.string = String(score[i]);
    }
    this.bye.active = !enemyGuild;
    this.rewards.things = [...rewards[battleResult](), ...(laneRewards()[score[0] - 1] ?? [])];
    this.rewardPart.active = this.rewards.items.length > 0;
  }
}

function growIn(node: Node, delay = 0): void {
  node.opacity = 0;
  node.setScale(0);
  tween(node).delay(delay).to(0.4, { opacity: 255, scale: 1 }, { easing: 'backOut' }).start();
}

sampleArgs(GuildWarResultPopup, (): ResultPopupArgs => {
  sampleWar({ phase: GuildWarPhase.Account });
  const { self, enemy } = GuildWarModule.Ins;
  return { round: 2, myGuild: self?.guild, enemyGuild: enemy?.guild, battleResult: Win, score: [2, 1] };
});
