import { MathUtil } from '../../core/math/MathUtil';
import { RandomUtil } from '../../core/math/RandomUtil';
import { ResPath } from '../../core/res/ResPath';
import type { Ticker } from '../../core/time/TickMgr';
import { instantiate } from '../../engine/instantiate';
import { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Monsters that bring something. Those after them only keep the hero company. */
export const BRINGERS = 8;
/** Seconds from one monster to the next, and on its way to the hero. */
const first = { interval: 0.3, approach: 0.9 };
const later = { interval: 0.5, approach: 1.15 };
const START_X = 800;
const HERO_X = 190;
/** Seconds that a monster flies, and for one turn meanwhile. */
const FLIGHT = 0.3;
const TURN = 0.35;

const models = ['monster_1/monster_1', 'monster_2/monster_2'].map(name => ResPath.modelPath(name));

interface Monster {
  node: Node;
  /** Seconds since it appeared. */
  age: number;
  approach: number;
  /** How high it will fly. */
  height: number;
  /** It still brings something. */
  isBringer: boolean;
}

/** Monsters run into the hero, one after the other, and are knocked off the screen. */
export class StagePushRun implements Ticker {
  /** New ones come. */
  isMoving = false;
  isPaused = false;
  private pace = first;
  private spawned = 0;
  private cooldown = 0;
  private running: Monster[] = [];
  private idle: Node[] = [];

  constructor(
    private readonly template: Node,
    private readonly layer: Node,
    /** One leaves something with the hero. */
    private readonly onBrought: (monster: Node) => void,
    /** All that bring something are through. */
    private readonly onAllBrought: () => void,
  ) {}

  tick(dt: number): void {
    if (!this.isPaused) this.moveMonsters(dt);
    const isFull = this.pace === first && this.spawned >= BRINGERS;
    if (isFull && !this.running.length) {
      this.pace = later;
      this.isMoving = true;
      this.onAllBrought();
    }
    this.cooldown -= dt;
    if (!this.isMoving || isFull || this.cooldown > 0) return;
    this.cooldown = this.pace.interval;
    this.spawn();
  }

  /** Its monsters go. */
  clear(): void {
    for (const node of [...this.running.map(monster => monster.node), ...this.idle]) node.destroy();
    this.running = [];
    this.idle = [];
  }

  private spawn(): void {
    const node = this.idle.pop() ?? this.makeMonster();
    this.spawned++;
    node.active = true;
    node.angle = 0;
    node.setPosition(START_X, 0);
    const { approach } = this.pace;
    const height = RandomUtil.randomRange(350, 650);
    this.running.push({ node, age: 0, approach, height, isBringer: this.pace === first });
  }

  private makeMonster(): Node {
    const node = instantiate(this.template);
    node.getComponentsInChildren(SpinePlayer)[0]!.source = models[this.spawned % models.length]!;
    this.layer.addChild(node);
    return node;
  }

  private moveMonsters(dt: number): void {
    for (const monster of this.running) {
      const { node, approach, height } = monster;
      monster.age += dt;
      const flight = monster.age - approach;
      if (flight < 0) {
        node.x = MathUtil.lerp(START_X, HERO_X, monster.age / approach);
        continue;
      }
      if (monster.isBringer) this.onBrought(node);
      monster.isBringer = false;
      node.angle = (-360 * flight) / TURN;
      node.position = flightAt(flight / FLIGHT, height);
      node.active = flight < FLIGHT;
    }
    this.idle.push(...this.running.filter(({ node }) => !node.active).map(({ node }) => node));
    this.running = this.running.filter(({ node }) => node.active);
  }
}

const flightAt = (share: number, height: number) =>
  MathUtil.bezier(new Vec2(HERO_X, 0), new Vec2(40, 0), new Vec2(400, height), new Vec2(700, height - 100), share);
