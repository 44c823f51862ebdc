import type { FormulaEvaluator } from '../../../core/formula/FormulaEvaluator';
import { PosPool } from '../../../core/pool/PosPool';
import type { PointLike, Vec3 } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { type Tween, tween } from '../../../engine/tween';
import type { ClipResult } from '../../../ui/clips/ClipResult';
import type { GameLogicComponent } from '../../../ui/clips/GameLogicComponent';
import { Side } from '../../../ui/clips/Side';
import { SideAnchorPos } from '../../slotPositions';
import { campOf } from '../../unitId';

/** Where a unit goes that acts. */
export enum MoveAnchorType {
  Self = 0,
  FrontOfTargets = 1,
  FrontOfTargets2 = 2,
  Center = 3,
  TargetsMidpoint = 4,
  /** Next to the first target that the unit comes to. */
  BesideTargets = 5,
}

/** Where an effect is shown. Each side has three points for it. */
export enum EffectAnchorType {
  Target = 0,
  OwnAnchor2 = 1,
  OwnAnchor1 = 2,
  OwnAnchor3 = 3,
  EnemyAnchor2 = 4,
  EnemyAnchor1 = 5,
  EnemyAnchor3 = 6,
  Center = 7,
  Self = 8,
}

/** The line on which the two sides meet. */
const MIDDLE_Y = -35;
const SIDE_X = 265;
/** How far before the enemies a unit stops. */
const FRONT_Y = 180;

/** Who did what the first result tells; 0 for nobody. */
export const firstCaster = (results: Results): number => first(results)?.casterId ?? 0;

type Results = Iterable<ClipResult> | undefined;

const first = (results: Results): ClipResult | undefined => [...(results ?? [])][0];

// Positions come from `PosPool`, or are written into `out`; the caller gives them back.

export function moveAnchorPos(
  stage: GameLogicComponent,
  results: Results,
  anchor: MoveAnchorType,
  out?: Vec3,
): Vec3 | undefined {
  const caster = firstCaster(results);
  switch (anchor) {
    case MoveAnchorType.Self:
      return caster > 0 ? stage.posOf(caster, out) : undefined;
    case MoveAnchorType.FrontOfTargets:
    case MoveAnchorType.FrontOfTargets2:
      return at(0, caster > 0 && stage.sideOf(caster) !== Side.Left ? -FRONT_Y : FRONT_Y, out);
    case MoveAnchorType.Center:
      return at(0, MIDDLE_Y, out);
    case MoveAnchorType.TargetsMidpoint: {
      const xs = placesOf(results, id => stage.initPosOf(id)).map(({ x }) => x);
      return at(xs.length ? (Math.min(...xs) + Math.max(...xs)) / 2 : 0, MIDDLE_Y, out);
    }
    case MoveAnchorType.BesideTargets:
      return targetsEdge(stage, results, out);
    default:
      return at(0, 0, out);
  }
}

/** Nothing when there is no target to show it at. */
export function effectAnchorPos(
  stage: GameLogicComponent,
  results: Results,
  anchor: EffectAnchorType,
  out?: Vec3,
): Vec3 | undefined {
  const caster = firstCaster(results);
  const side = caster > 0 ? stage.sideOf(caster) : Side.None;
  if (side === Side.None || anchor === EffectAnchorType.Center) return at(0, MIDDLE_Y, out);
  if (anchor === EffectAnchorType.Self) return stage.posOf(caster, out);
  if (anchor === EffectAnchorType.Target) return targetsEdge(stage, results, out);
  const [isOwn, point] = sideAnchors[anchor];
  const { x, y } = SideAnchorPos[isOwn ? side : other(side)][point]!;
  return at(x, y, out);
}

const sideAnchors = {
  [EffectAnchorType.OwnAnchor1]: [true, 0],
  [EffectAnchorType.OwnAnchor2]: [true, 1],
  [EffectAnchorType.OwnAnchor3]: [true, 2],
  [EffectAnchorType.EnemyAnchor1]: [false, 0],
  [EffectAnchorType.EnemyAnchor2]: [false, 1],
  [EffectAnchorType.EnemyAnchor3]: [false, 2],
} as const;

const other = (side: Side.Left | Side.Right) => (side === Side.Left ? Side.Right : Side.Left);

/** The edge of all targets that the caster comes to first. */
export function targetsEdge(stage: GameLogicComponent, results: Results, out?: Vec3): Vec3 | undefined {
  const places = placesOf(results, id => stage.posOf(id));
  if (!places.length) return undefined;
  const side = stage.sideOf(firstCaster(results));
  if (side === Side.None) return at(0, 0, out);
  const xs = places.map(({ x }) => x);
  const ys = places.map(({ y }) => y);
  return at(side === Side.Left ? Math.min(...xs) : Math.max(...xs), (Math.min(...ys) + Math.max(...ys)) / 2, out);
}

/** Of the enemies among the targets. */
function placesOf(results: Results, placeOf: (id: number) => Vec3 | undefined): PointLike[] {
  const camp = campOf(firstCaster(results));
  return [...(results ?? [])].flatMap(({ entityId }) => {
    const place = entityId > 0 && campOf(entityId) !== camp ? placeOf(entityId) : undefined;
    if (!place) return [];
    const { x, y } = place;
    PosPool.Ins.recover(place);
    return [{ x, y }];
  });
}

/** The middle of a side. */
export function sideCentre(side: Side): PointLike {
  return { x: [0, -SIDE_X, SIDE_X][side]!, y: MIDDLE_Y };
}

const at = (x: number, y: number, out?: Vec3) => PosPool.Ins.implXYZ(x, y, 0, out);

/** Only units that are there, alive and light can be pushed. */
export function canReact(stage: GameLogicComponent, { recordUuid, entityId }: ClipResult): boolean {
  return recordUuid === stage.uuid && stage.lifeOf(entityId) > 0 && ![1, 2].includes(stage.modelTypeOf(entityId));
}

/**
 * Lets a bar and the one that trails behind it follow a value. What is lost shows for a moment in the trail. It gives
 * the tween that runs now, for the next change.
 */
export function tweenBar(bar: Node, trail: Node, width: number, running?: Tween<Node>): Tween<Node> | undefined {
  const isThere = (node: Node) => Math.round(node.width * 100) === Math.round(width * 100);
  if (isThere(bar) && isThere(trail)) return running;
  running?.stop();
  if (width <= bar.width) {
    bar.width = width;
    return tween(trail).to(0.3, { width }, { easing: 'sineIn' }).start();
  }
  trail.width = bar.width;
  return tween(bar).to(0.2, { width }, { easing: 'sineIn' }).start();
}

/** What formulas of timelines may ask: `getVar(blackboard, skillClips)`. */
export function registerStageFunctions(evaluator: FormulaEvaluator): void {
  evaluator.setFunc('three', () => 3);
  evaluator.setFunc('getVar', ([stage, key]) => (stage as GameLogicComponent | undefined)?.getVar(String(key)));
}
