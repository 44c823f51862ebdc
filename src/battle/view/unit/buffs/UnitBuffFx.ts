/*
 * Keeps the effects and visuals on a unit in step with its buffs. `refresh` takes the whole list,
 * not changes: it reduces the list to one row for each kind, takes off what is gone and adds what
 * is new. Effects are borrowed from EffectPool and hung on a mount node, while visuals come from
 * BuffVisualRegistry and work on the model's node.
 */
import { BaseComponent } from '../../../../core/base/BaseComponent';
import { RegisterClass } from '../../../../core/base/RegisterClass';
import type { BuffKind } from '../../../../data/BuffKind';
import type { BuffRow } from '../../../../data/tables/BuffTable';
import { field } from '../../../../engine/fields';
import type { Node } from '../../../../engine/Node';
import type { EffectPlayer } from '../../../../ui/clips/EffectPlayer';
import type { BuffViewInfo } from '../../../BuffViewInfo';
import { BattleResPath } from '../../BattleResPath';
import { EffectPool } from '../../stage/EffectPool';
import { BuffVisualRegistry } from './BuffVisualRegistry';
import type { PlainBuffVisual } from './PlainBuffVisual';

/** Where an effect hangs, by its row's `mountPoint`; all others hang on the body. */
enum MountPoint {
  Top = 0,
  Ground = 2,
}

/** Shows on a unit what its buffs do to it: flames, ice, a shield. One effect for each kind. */
@RegisterClass('UnitBuffFx')
export class UnitBuffFx extends BaseComponent {
  /** Above the unit. */
  @field topNode?: Node;
  @field bodyNode?: Node;
  @field groundNode?: Node;
  /** What buffs change that need no effect. */
  @field modelNode?: Node;

  /**
   * On loan from the pool: whatever leaves this map goes back through `drop`.
   */
  private readonly effects = new Map<BuffKind, EffectPlayer>();
  private readonly visuals = new Map<BuffKind, PlainBuffVisual>();
  /**
   * Remembered for effects that are added later.
   */
  private speed = 1;

  /** Some models have effects of their own. `flip` mirrors them. */
  refresh(buffs: readonly BuffViewInfo[], modelId = 0, flip = false): void {
    // Buffs without a `config` are left out. Of several with the same kind the last one's row
    // wins.
    const rows = new Map(buffs.flatMap(({ config }) => (config ? [[config.kind as BuffKind, config]] : [])));
    for (const kind of [...this.effects.keys()]) if (!rows.has(kind)) this.drop(kind);
    for (const [kind, visual] of this.visuals) {
      if (rows.has(kind)) continue;
      this.visuals.delete(kind);
      visual.reset();
    }
    for (const [kind, row] of rows) {
      this.showEffect(kind, row, effectOf(row, modelId), flip);
      // A visual that already runs is not started again.
      const visual = this.visuals.has(kind) ? undefined : BuffVisualRegistry.Ins.create(kind);
      if (!visual || !this.modelNode) continue;
      this.visuals.set(kind, visual);
      visual.start(this.modelNode);
    }
  }

  private showEffect(kind: BuffKind, { mountPoint, depth }: BuffRow, name: string, flip: boolean): void {
    const path = name && BattleResPath.fullPath(name);
    // The same path means that the effect is already there, and leaving it alone spares it a
    // restart at every refresh. Another model may bring another path, and then the effect is
    // exchanged.
    if (this.effects.get(kind)?.resPath === path) return;
    this.drop(kind);
    // The body also steps in when the top or ground node is missing.
    const mount = { [MountPoint.Top]: this.topNode, [MountPoint.Ground]: this.groundNode }[mountPoint] ?? this.bodyNode;
    if (!path || !mount) return;
    const effect = EffectPool.Ins.get(path);
    effect.init(path);
    // A player from the pool may have served elsewhere, so every setting is written anew before it
    // is hung up and replayed.
    effect.animation = '';
    effect.isLoop = true;
    effect.flipX = flip;
    effect.position = { x: 0, y: 0 };
    effect.angle = 0;
    effect.scale = 1;
    effect.speedFactor = 1;
    effect.setSpeed(this.speed);
    effect.root.zIndex = depth;
    mount.addChild(effect.root);
    effect.replay();
    this.effects.set(kind, effect);
  }

  private drop(kind: BuffKind): void {
    const effect = this.effects.get(kind);
    this.effects.delete(kind);
    if (effect) EffectPool.Ins.put(effect);
  }

  setSpeed(speed: number): void {
    this.speed = speed;
    for (const effect of this.effects.values()) effect.setSpeed(speed);
  }

  play(): void {
    for (const effect of this.effects.values()) effect.play();
  }

  pause(): void {
    for (const effect of this.effects.values()) effect.pause();
  }

  clear(): void {
    // An empty list takes off all effects and visuals.
    this.refresh([]);
    this.speed = 1;
  }

  override onDestroy(): void {
    // Borrowed players go back to the pool instead of being lost with this unit.
    this.clear();
    super.onDestroy();
  }
}

/**
 * A model's own entry beats the common effect: with the pair [12, 'ice'], model 12 gets 'ice' and
 * model 13 the row's `effect`. A `modelId` of 0 skips the search.
 */
const effectOf = ({ effect, modelEffects }: BuffRow, modelId: number): string =>
  (modelId > 0 && modelEffects?.find(([model]) => model === modelId)?.[1]) || effect;
