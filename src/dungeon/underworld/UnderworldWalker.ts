import type { PointLike } from '../../engine/math';
import { stopTweens, tween } from '../../engine/tween';
import type { HeroSpine } from '../../hero/model/HeroSpine';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import { ModelActionName } from '../../ui/common/model/SpineModelComponent';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import { floorLayout, placeOnFloor } from './floorLayouts';
import type { UnderworldFloorCell } from './UnderworldFloorCell';

/** Seconds from one floor to the next. */
const RUN_TIME = 0.9;
const RUN_SPEED = 3;
/** Units a second, of the floors when they follow. */
const SCROLL_SPEED = 1000;
/** So far below the middle of the screen the figure stands. */
const BELOW_MIDDLE = 300;

/** The player's own figure among the floors of the list. Nobody else scrolls them: they go where it goes. */
export class UnderworldWalker {
  constructor(
    private readonly list: ScrollListView<UnderworldFloorCell>,
    private readonly figure: HeroSpine,
  ) {}

  /** For `onOpen`. */
  enter(): void {
    const { list, figure } = this;
    list.scrollView!.vertical = false;
    list.content!.addChild(figure.node);
    figure.model = SummonerRankRules.summonerModelPath();
  }

  /** Ends wherever it was going. */
  stop(): void {
    stopTweens(this.figure.node);
    stopTweens(this.list.content!);
  }

  /** At once, with so many floors passed. */
  standOn(floor: number): void {
    this.stop();
    this.figure.node.position = this.placeOn(floor);
    this.rest(floor);
    this.follow(0);
  }

  /** To whoever waits on the floor after that one. */
  runToEnemy(floor: number, onArrived: () => void): void {
    const { enemyAt, looksLeft } = floorLayout(floor + 1);
    const away = looksLeft ? -60 : 60;
    this.run(this.onFloor(floor + 1, { x: enemyAt.x + away, y: enemyAt.y - 20 }), onArrived);
  }

  /** To its place on a floor that it has passed just now. */
  runUpTo(floor: number, onArrived: () => void): void {
    this.run(this.placeOn(floor), () => {
      this.rest(floor);
      this.follow(undefined, onArrived);
    });
  }

  /** The floors move until the figure is at its height on the screen again, or the highest one at the top. */
  follow(seconds?: number, onArrived = () => {}): void {
    const { content, scrollView } = this.list;
    const { node } = this.figure;
    const y = Math.max(content!.parent!.height / 2, -BELOW_MIDDLE - node.y);
    const onUpdate = () => scrollView!.node.emit('scrolling');
    const time = seconds ?? Math.abs(y - content!.y) / SCROLL_SPEED;
    if (time) tween(content!).to(time, { y }, { onUpdate }).call(onArrived).start();
    else {
      content!.y = y;
      onUpdate();
      onArrived();
    }
  }

  private placeOn(floor: number): PointLike {
    return this.onFloor(Math.max(1, floor), placeOnFloor(floor));
  }

  private onFloor(floor: number, place: PointLike): PointLike {
    const index = this.list.items.findIndex(({ row }) => row.id === floor);
    return this.list.cellPos(index).add(place);
  }

  private rest(floor: number): void {
    const { node, skeleton } = this.figure;
    skeleton.loopAction(ModelActionName.DJ);
    node.scaleX = floor % 2 ? -node.scaleY : node.scaleY;
  }

  private run({ x, y }: PointLike, onArrived: () => void): void {
    this.stop();
    const { node, skeleton } = this.figure;
    skeleton.loopAction(skeleton.hasAnimation('paobu') ? 'paobu' : 'paobu3', false, RUN_SPEED);
    const arrive = () => {
      skeleton.loopAction(ModelActionName.DJ);
      onArrived();
    };
    tween(node).to(RUN_TIME, { x, y }).call(arrive).start();
  }
}
