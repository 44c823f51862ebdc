import { entityOf } from '../../battle/formation/board/HeroHeadItem';
import { lifeOf } from '../../battle/formation/board/lifeOf';
import { type TeamBoardData, TeamHeroItem, type TeamMap } from '../../battle/formation/board/TeamHeroItem';
import { type HeroPickArgs, HeroPickPanel } from '../../battle/formation/pick/HeroPickPanel';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { HeroTrialTable, TrialToyTable } from '../../data/tables/heroTrialTables';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { isVoid } from '../detail/heroTabs';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { HeroTrialModule } from './HeroTrialModule';
import { HeroTrialProxy } from './HeroTrialProxy';
import { sampleTrials } from './sampleTrials';

interface Args extends HeroPickArgs {
  /** The kind of trial, and the stage. */
  type: number;
  id: number;
}

/** The void hero's position. */
const FIRST = 1;

/** Before a stage of a trial: who waits there, and which of the lent heroes fight beside the void hero. */
@RegisterClass('HeroTrialTeamView')
export class HeroTrialTeamView extends HeroPickPanel<Args> {
  override prefabUrl = ResPath.prefabPath(this.name);
  private readonly enemies = this.c('enemies', TeamHeroItem);
  private readonly enemyIcon = this.c('enemyIcon', GameSprite);
  private readonly enemyName = this.c('enemyName', GameLabel);
  private readonly life = this.c('life', GameLabel);
  /** Before the change that the player is making. */
  private team: TeamMap = new Map();

  private get stage() {
    return HeroTrialTable.get(this.args.id);
  }

  private get savedTeam(): TeamMap {
    const placed = this.heroes.filter(hero => isVoid(hero) || hero.pos > FIRST);
    return new Map(placed.map(({ uuid, pos }) => [uuid, pos]));
  }

  protected override get options(): HeroPickArgs {
    return {
      heroes: this.stage && HeroTrialModule.Ins.heroesFor(this.stage),
      sortHeroes: true,
      lineupSource: () => this.savedTeam,
      tipText: '点击灵将上阵或下阵，长按查看详情',
      onHold: hero => UIMgr.Ins.open('HeroInfoPopup', ViewLayerType.Window, { hero }),
      onConfirm: () => this.saveTeam(),
    };
  }

  protected override get teamData(): TeamBoardData {
    const { board } = this;
    const isLeader = (uuid: string | undefined) => this.heroes.some(hero => hero.uuid === uuid && isVoid(hero));
    return {
      ...super.teamData,
      onMove: () => {
        if (isLeader(board.uuidAt(FIRST))) {
          this.showHeroes();
          return;
        }
        toast.show('虚空灵将固定站在首位');
        board.setTeamMap(this.team);
      },
      askRemove: uuid => {
        if (isLeader(uuid)) toast.show('虚空灵将必须出战');
        else board.confirmRemove({ uuid });
      },
    };
  }

  protected override onShow(): void {
    super.onShow();
    const { TrialInfoReady, TrialTeamSaved } = HeroModuleEventType;
    this.listen(HeroModule.Ins, TrialInfoReady, () => this.refresh());
    this.listen(HeroModule.Ins, TrialTeamSaved, (_, [id]: [number]) => id === this.args.id && this.fight());
  }

  override onOpen(): void {
    super.onOpen();
    if (!HeroModule.Ins.trialData.info) toast.show('获取数据失败');
    else if (!this.stage) toast.show('获取配置失败');
  }

  override refresh(): void {
    this.takeHeroes();
    const isLed = this.heroes.some(hero => isVoid(hero) && this.board.posOf(hero.uuid));
    if (isLed) this.board.redraw();
    else this.board.setTeamMap(this.savedTeam); // others are lent by now
    this.showHeroes();
    this.showEnemies();
  }

  protected override showHeroes(): void {
    super.showHeroes();
    this.team = this.board.snapshot().uuidToPos;
    this.life.string = lifeOf(this.heroes.filter(({ uuid }) => this.team.has(uuid)));
  }

  private showEnemies(): void {
    const enemies = (this.stage?.enemies ?? []).flatMap((id, i) => {
      const { code, level } = TrialToyTable.get(id) ?? {};
      return code && level ? { code, level, pos: i + 1 } : [];
    });
    this.enemies.showHeroes(enemies);
    const strongest = enemies.toSorted((a, b) => b.level - a.level)[0];
    const leader = strongest && entityOf(strongest);
    this.enemyIcon.source = leader?.icon ?? '';
    this.enemyName.string = leader?.name ?? '';
  }

  private saveTeam(): void {
    const { type, id } = this.args;
    if (!this.heroes.some(isVoid)) toast.show('缺少虚空灵将，无法挑战');
    else HeroTrialProxy.Ins.saveTrialTeam({ type, putOnHeroes: this.board.snapshot().formation }, id);
  }

  private fight(): void {
    HeroTrialProxy.Ins.challengeTrial({ id: this.args.id });
    UIMgr.Ins.close('OtherHeroPopup');
    UIMgr.Ins.close('ActGroupView');
    this.close();
  }
}

sampleArgs(HeroTrialTeamView, () => {
  sampleTrials();
  return { type: 801, id: 80108 };
});
