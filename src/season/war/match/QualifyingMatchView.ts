import { FormationModule } from '../../../battle/formation/teams/FormationModule';
import { BattleModule } from '../../../battle/view/BattleModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { BattleType } from '../../../data/BattleType';
import { FeatureId } from '../../../data/FeatureId';
import type { BattleReport } from '../../../net/records/BattleReport';
import { RoleModule } from '../../../player/RoleModule';
import { SummonerRankRules } from '../../../player/summoner/SummonerRankRules';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { matchCountdown, matchLimit, matchRevealDelay } from '../QualifyingEnum';
import { levelOf, QualifyingModule } from '../QualifyingModule';
import { QualifyingModuleEventType } from '../QualifyingModuleEventType';
import { QualifyingProxy } from '../QualifyingProxy';
import { tierLevelIn } from '../qualifyingResults';
import { sampleWar } from '../sampleWar';
import { MatchSide } from './MatchSide';

interface Args {
  /** The season war stands in a hall of activities, and the battle lies over it. */
  isModel?: boolean;
}

/** The server picks a rival for the player. When both have seen each other, their battle begins. */
@RegisterClass('QualifyingMatchView')
export class QualifyingMatchView extends View<Args | undefined> {
  private readonly tapArea = this.c('tapArea', ScaleButton);
  private readonly own = this.c('own', MatchSide);
  private readonly rival = this.c('rival', MatchSide);
  private readonly search = this.g('search');
  private readonly call = this.c('call', SpinePlayer);
  private readonly versus = this.g('versus');
  private readonly clash = this.c('clash', SpinePlayer);
  private readonly countdown = this.c('countdown', GameLabel);
  private readonly tips = this.g('tips');
  /** Once the rival is known. */
  private record?: BattleReport;
  /** The challenge is still to be sent. */
  private isDue = false;

  override onOpen(): void {
    this.isDue = true;
    this.record = undefined;
    this.showRival(false);
  }

  protected override onShow(): void {
    const war = QualifyingModule.Ins;
    this.listen(war, QualifyingModuleEventType.RecordAdded, (_, [record]: [BattleReport]) =>
      this.after(matchRevealDelay, () => this.meet(record)),
    );
    this.listen(war, QualifyingModuleEventType.MatchFailed, () =>
      this.after(matchRevealDelay, () => {
        toast.show('匹配失败');
        this.close();
      }),
    );
    this.listen(this.tapArea, TouchEventType.Click, () => this.record && this.close());
    this.after(matchLimit, () => this.close());
    if (this.isDue) this.challenge(); // who is already listening hears the answer
  }

  private challenge(): void {
    this.isDue = false;
    this.call.play('match_banner', false, true);
    const config = BattleModule.Ins.getBattleConfig(BattleType.Qualifying);
    if (config) config.isModal = this.args?.isModel ?? false;
    QualifyingProxy.Ins.sendChallenge();
  }

  /** Unless the window closes before. */
  private after(seconds: number, run: () => void): void {
    const timer = TimerMgr.Ins.once(seconds, run);
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
  }

  override refresh(): void {
    this.own.data = {
      name: RoleModule.Ins.info?.name ?? '',
      level: levelOf(QualifyingModule.Ins.oldInfo ?? QualifyingModule.Ins.info),
      model: SummonerRankRules.summonerModelPath(),
      heroes: FormationModule.Ins.placedHeroes(FeatureId.Qualifying),
    };
  }

  private meet(record: BattleReport): void {
    const { defender, defenderScore, defenderHeroes = [] } = record;
    this.record = record;
    this.rival.data = {
      name: defender?.name ?? '',
      level: tierLevelIn(defenderScore),
      model: SummonerRankRules.summonerModelPath(defender?.skinId ?? 0),
      heroes: defenderHeroes,
    };
    this.showRival(true);
    this.clash.playIntro();
    let left = matchCountdown;
    const tick = () => {
      if (left) this.countdown.string = `${left--}秒后开始战斗`;
      else this.close();
    };
    tick();
    this.everySecond(tick);
  }

  private showRival(isKnown: boolean): void {
    for (const part of [this.search, this.call.node]) part.active = !isKnown;
    for (const part of [this.rival.node, this.versus, this.tips]) part.active = isKnown;
  }

  /** Also when the player didn't wait. */
  protected override onClose(): void {
    const { record } = this;
    this.record = undefined;
    if (record) QualifyingModule.Ins.enterBattle(record.battleUuid);
  }
}

sampleArgs(QualifyingMatchView, () => void sampleWar());
