import type { Thing } from '../../../bag/item/ItemTable';
import { ResPath } from '../../../core/res/ResPath';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { NodePanel } from '../../../ui/view/NodePanel';
import { BoardGrid } from '../../../ui/widgets/BoardGrid';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { EffectLayer } from '../../view/EffectLayer';
import { RewardFlights } from '../../view/RewardFlights';
import { type Blow, type Hit, LineWay } from './blow';
import { RatHoleItem } from './RatHoleItem';
import { type Step, Steps } from './Steps';
import { BOSS_HOLES, bossOf, HOLES, isEmpty, RatType, type WhackConfig, type WhackData } from './whack';

/** Among the places where something happens, that of queen and king. The others are those of the holes. */
const BOSS = 0;

/** Seconds. */
const STRIKE = 0.5;
const HURT = 0.2;
const FALL = 0.2;
const REWARD = 0.5;
const RISE = 0.3;
const BOSS_RISE = 1.4;

const angles: { readonly [way in LineWay]: readonly number[] } = {
  [LineWay.Row]: [0],
  [LineWay.Column]: [90],
  [LineWay.Cross]: [0, 90],
};

interface BoardOwner {
  /** Where rewards fly. */
  readonly goal: Node;
  onTap(hole: number): void;
  onLanded(): void;
}

/** The field with its holes, and what happens there after a hit. */
export class WhackBoard extends NodePanel {
  private readonly grid = this.c('holes', BoardGrid);
  private readonly boss = this.c('boss', RatHoleItem);
  private readonly arrival = this.c('arrival', SpinePlayer);
  private readonly strikes = this.c('strikes', EffectLayer);
  private readonly lines = this.c('lines', EffectLayer);
  private readonly flights = this.c('flights', RewardFlights);
  private holes: readonly RatHoleItem[] = [];
  private readonly places = Array.from({ length: HOLES + 1 }, () => new Steps());
  private actId = 0;
  private config!: WhackConfig;
  /** What the field shows when everything has come to rest. */
  data: WhackData = {};

  constructor(private readonly owner: BoardOwner) {
    super();
  }

  protected override onInit(): void {
    this.holes = this.grid.cellsAs(RatHoleItem);
  }

  get isPlaying(): boolean {
    return this.places.some(({ isRunning }) => isRunning);
  }

  // ---------------------------------------------------------------- at rest

  show(actId: number, config: WhackConfig, data: WhackData): void {
    this.rest();
    this.actId = actId;
    this.config = config;
    this.data = data;
    for (let hole = 1; hole <= HOLES; hole++) this.showHole(hole);
    this.showBoss();
  }

  private get bossType(): RatType {
    return bossOf(this.config, this.data);
  }

  private showHole(hole: number): void {
    const showBg = this.bossType === RatType.Normal || !BOSS_HOLES.includes(hole);
    this.holes[hole - 1]!.data = {
      index: hole,
      actId: this.actId,
      ratType: RatType.Normal,
      showBg,
      showRat: showBg && !isEmpty(this.data, hole),
      onClick: this.owner.onTap,
    };
  }

  private showBoss(): void {
    const { bossType } = this;
    const { queenHp, kingHp } = this.config.t_const;
    this.boss.node.active = bossType !== RatType.Normal;
    if (this.boss.node.active) {
      this.boss.data = {
        index: BOSS_HOLES[0]!,
        actId: this.actId,
        ratType: bossType,
        showBg: true,
        showRat: true,
        hp: bossType === RatType.Queen ? queenHp : kingHp,
        damage: this.data.bossDamage,
        onClick: this.owner.onTap,
      };
    }
  }

  private showMiddle(): void {
    this.showBoss();
    for (const hole of BOSS_HOLES) this.showHole(hole);
  }

  // ---------------------------------------------------------------- after a hit

  /** `pace` is 1 as a rule, and more when it goes faster. */
  play({ hit, isBoss, line, rising, bossRises }: Blow, data: WhackData, pace: number): void {
    if (isBoss) this.endArrival();
    this.data = data;
    const struck = [hit, ...(line?.hits ?? [])].map(({ hole }) => hole);
    const isInMiddle = [...struck, ...rising].some(hole => BOSS_HOLES.includes(hole));
    if (!isBoss && isInMiddle && this.places[BOSS]!.isRunning) {
      // rats take the place of who has just been beaten
      this.places[BOSS]!.cut();
      this.endArrival();
    }
    const spread: Step[] = line ? [{ seconds: 0, isOwed: true, run: () => this.strikeLine(hit, line, pace) }] : [];
    this.start(isBoss ? BOSS : hit.hole, [
      { seconds: STRIKE / pace, run: () => this.strike(isBoss ? BOSS : hit.hole, pace) },
      ...spread,
      ...(isBoss ? this.bossSuffers(hit, pace) : this.ratSuffers(hit, pace)),
    ]);
    for (const hole of rising) this.start(hole, [this.rise(hole, pace)]);
    if (bossRises && !isBoss) {
      for (const hole of BOSS_HOLES) {
        this.places[hole]!.cut();
        if (this.holes[hole - 1]!.data.showRat) this.holes[hole - 1]!.vanish(pace);
      }
      this.start(BOSS, [this.bossRise(pace)]);
    }
  }

  private start(place: number, steps: readonly Step[]): void {
    this.places[place]!.start(steps);
  }

  private ratSuffers({ hole, rewards, falls, returns }: Hit, pace: number): Step[] {
    const rat = this.holes[hole - 1]!;
    return [
      { seconds: HURT / pace, run: () => rat.hit(pace) },
      ...(falls ? [{ seconds: FALL / pace, run: () => rat.vanish(pace) }] : []),
      ...this.reward(rat.node, rewards, pace),
      returns ? this.rise(hole, pace) : { seconds: 0, run: () => this.showHole(hole) },
    ];
  }

  private bossSuffers({ rewards, falls, returns }: Hit, pace: number): Step[] {
    const { boss } = this;
    const damage = falls ? boss.data.hp : this.data.bossDamage;
    return [
      { seconds: HURT / pace, run: () => boss.hit(pace, damage) },
      ...(falls ? [{ seconds: FALL / pace, run: () => boss.vanish(pace) }] : []),
      ...this.reward(boss.node, rewards, pace),
      returns ? this.bossRise(pace) : { seconds: 0, run: () => this.showMiddle() },
    ];
  }

  private reward(from: Node, rewards: readonly Thing[], pace: number): Step[] {
    const { goal, onLanded } = this.owner;
    const run = () => this.flights.fly(rewards, from.toWorld(), goal.toWorld(), pace, onLanded);
    return rewards.length ? [{ seconds: REWARD / pace, isOwed: true, run }] : [];
  }

  private rise(hole: number, pace: number): Step {
    return {
      seconds: RISE / pace,
      run: () => {
        this.showHole(hole);
        this.holes[hole - 1]!.appear(pace);
      },
    };
  }

  private bossRise(pace: number): Step {
    return {
      seconds: BOSS_RISE / pace,
      run: () => {
        this.arrival.node.active = true;
        this.arrival.playOnce('idle', () => {
          this.endArrival();
          this.boss.appear(pace);
        });
      },
    };
  }

  /** Who is hit while coming is there at once. */
  private endArrival(): void {
    this.arrival.setCompletionListener(undefined);
    this.arrival.node.active = false;
    this.showMiddle();
  }

  // ---------------------------------------------------------------- effects

  private strike(place: number, pace: number): void {
    const at = place === BOSS ? this.boss.node.position : this.grid.pointOf(place);
    const effect = this.strikes.show(place, ResPath.effectPath('hit_burst_gold'), at);
    effect.timeScale = pace;
    effect.playOnce('idle', () => {
      effect.node.active = false;
    });
    const [mallet] = effect.node.children;
    mallet!.angle = -50;
    stopTweens(mallet!);
    tween(mallet)
      .to(0.2 / pace, { angle: 30 }, { easing: 'cubicIn' })
      .to(0.2 / pace, { angle: -10 })
      .start();
  }

  private strikeLine({ hole }: Hit, { way, hits }: NonNullable<Blow['line']>, pace: number): void {
    angles[way].forEach((angle, i) => {
      const light = this.lines.show(2 * hole + i, ResPath.effectPath('line_slash_gold'), this.grid.pointOf(hole));
      light.timeScale = pace;
      light.node.angle = angle;
      light.playOnce('idle', () => {
        light.node.active = false;
      });
    });
    for (const hit of hits) this.start(hit.hole, this.ratSuffers(hit, pace));
  }

  /** Nothing moves any more. */
  rest(): void {
    for (const place of this.places) place.drop();
    this.strikes.rest();
    this.lines.rest();
    this.flights.rest();
    this.arrival.setCompletionListener(undefined);
    this.arrival.node.active = false;
  }
}
