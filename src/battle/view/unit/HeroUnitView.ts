/*
 * Draws a fighting unit: its model, head bar, buff effects, arrival and death. Changes come in
 * through `applyUpdate`, which handles the raised flags of the unit's data in a fixed order and
 * clears them. The head bar is no child of the unit but hangs in an info layer, so position,
 * depth, visibility and release have to be carried over to it by hand. While the view is silent,
 * the latest action waits in `pendingAction`. From death until revival an `exit` is held, and it
 * decides what is left to see.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { EffectDepthType } from '../../../core/enums/EffectDepthType';
import { NodePoolMgr } from '../../../core/pool/NodePoolMgr';
import { NodePoolType } from '../../../core/pool/NodePoolType';
import { BattleCamp } from '../../../data/BattleEnum';
import { Material, type MaterialVariant, variant } from '../../../engine/assets/Material';
import type { Prefab } from '../../../engine/assets/Prefab';
import { Color } from '../../../engine/Color';
import { field } from '../../../engine/fields';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import { stopTweens, type Tween, tween } from '../../../engine/tween';
import { HeroTable } from '../../../hero/HeroTable';
import type { EffectLayer } from '../../../ui/clips/EffectLayer';
import { ModelActionName, type SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { type SpinePlayer, SpineQualityType } from '../../../ui/widgets/SpinePlayer';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { ViewUpdateFlag } from '../../BattleViewEnum';
import { BattleResPath } from '../BattleResPath';
import type { UnitBuffFx } from './buffs/UnitBuffFx';
import type { ExitVisual } from './exits/ExitVisual';
import { ExitVisualRegistry } from './exits/ExitVisualRegistry';
import { MODEL_SCALE, modelAction } from './modelAction';
import { UnitHeadBar } from './UnitHeadBar';
import { UnitView } from './UnitView';

/** From this `rarity` on. */
const RARE = 5;

/** Seconds. */
const FLASH_TIME = 0.3;

/**
 * Only a template with strength 0: `flash` sets the strength on a variant, not on this shared
 * material.
 */
const flash = new Material('flash', { tint: new Color(255, 236, 200), strength: 0 });
const dimmed = new Color(80, 80, 80);

/** A hero or monster that fights. */
@RegisterClass('HeroUnitView')
export class HeroUnitView extends UnitView {
  @field model?: SpineModelComponent;
  @field barPrefab?: Prefab;
  @field buffFx?: UnitBuffFx;
  /** Before and behind a unit that comes out of nowhere. */
  @field appearFront?: SpinePlayer;
  @field appearBack?: SpinePlayer;
  /**
   * Hangs in the layer given to `attachInfo`; this view holds it until `clear` puts it into the
   * pool.
   */
  bar?: UnitHeadBar;
  /** What it does as soon as somebody watches. */
  private pendingAction = '';
  /** Since it has died. */
  private exit?: ExitVisual;
  /**
   * Factor of the current action on top of the stage's `speed`; back to 1 when the action ends.
   */
  private actionSpeed = 1;
  private light?: MaterialVariant;
  private flashTween?: Tween<{ strength: number }>;

  override onLoad(): void {
    super.onLoad();
    // The heights in `placeBar` are read from the model, so everything is placed again once the
    // model reports that it is ready.
    this.model?.setReadyCallback(() => this.placeBar());
  }

  /** Only from now on is it drawn. */
  override attachInfo(infoLayer: Node): void {
    // A valid bar is kept. Otherwise one comes from the pool, and only if the pool has none is the
    // prefab instantiated.
    if (!this.bar?.isValid) {
      const node =
        NodePoolMgr.Ins.get(NodePoolType.UnitInfoBar) ?? (this.barPrefab ? instantiate(this.barPrefab) : undefined);
      this.bar = node?.getComponent(UnitHeadBar);
    }
    if (!this.bar) return;
    this.bar.reset();
    this.bar.skipping = this.silent;
    // Stays invisible until `showOrHide` or the UI_INFO step finds that the unit may have a bar.
    this.bar.node.opacity = 0;
    infoLayer.addChild(this.bar.node);
  }

  // ---------------------------------------------------------------- drawing

  protected override applyUpdate(info: BattleUnitInfo): void {
    // Living data while an exit is still held means that the unit has risen. This has to come
    // first, because `showOrHide` returns early as long as there is an exit.
    if (this.exit && !info.isDead) this.revive();
    const handle = (flag: ViewUpdateFlag, draw: () => void) => {
      if (!(info.updateFlags & flag)) return;
      // Cleared before drawing, so a flag raised again during `draw` survives for the next update.
      // Other bits stay: 0b101 without 0b100 leaves 0b001.
      info.updateFlags &= ~flag;
      draw();
    };
    handle(ViewUpdateFlag.VISIBLE, () => this.showOrHide());
    handle(ViewUpdateFlag.MODLE, () => this.dress(info));
    handle(ViewUpdateFlag.UI_INFO, () => {
      this.bar?.refresh(info);
      if (this.hasBar(info)) this.bar?.appear(); // whoever stands up again has life only now
    });
    handle(ViewUpdateFlag.POS, () => this.place(info));
    handle(ViewUpdateFlag.COLOR, () => this.tint());
    handle(ViewUpdateFlag.BUFF, () => {
      this.buffFx?.refresh(info.buffs, info.modelId, info.camp === BattleCamp.Defender);
      this.bar?.setBuffs(info.buffs);
    });
  }

  private showOrHide(): void {
    const info = this.getData();
    if (!info || this.exit) return; // it knows what is left of the unit
    this.node.opacity = info.visible && !this.silent ? 255 : 0;
    if (this.hasBar(info)) this.bar?.appear();
    else this.bar?.hide();
  }

  private hasBar({ visible, isFake, focus, life }: BattleUnitInfo): boolean {
    return visible && !this.silent && !isFake && focus && life > 0;
  }

  private dress({ modelPath, lowQuality }: BattleUnitInfo): void {
    if (!this.model) return;
    this.model.spineQuality = lowQuality ? SpineQualityType.LOW : SpineQualityType.NORMAL;
    this.model.source = modelPath;
    this.placeBar();
  }

  override get isDressed(): boolean {
    // True without a model as well, so a view that has none keeps nobody waiting.
    return !this.model?.isLoading;
  }

  /** Whoever stands farther in front covers the others. */
  private place({ pos, facing }: BattleUnitInfo): void {
    // A smaller y is farther in front: y 120 gives 880, y 80 gives 920, so the second covers the
    // first.
    const zIndex = 1000 - Math.round(pos.y);
    this.node.setPosition(pos.x, pos.y);
    this.node.zIndex = zIndex;
    if (this.model) this.model.isFlipX = facing === EffectDepthType.Back;
    if (!this.bar) return;
    // Outside the unit's node nothing moves the bar along, so it gets the unit's place plus the
    // model's height, and the same depth.
    this.bar.node.setPosition(pos.x, pos.y + this.height);
    this.bar.node.zIndex = zIndex;
  }

  private tint(): void {
    if (this.model) this.model.node.color = this.getData()?.focus ? Color.WHITE : dimmed;
  }

  private get height(): number {
    // Multiplied by the node's own scale because the bar hangs outside that node. `topNode` lies
    // inside it and takes the plain value in `placeBar`.
    return (this.model?.getTopPos().y ?? 0) * this.node.scaleY;
  }

  /** The model, too, has a size of its own. */
  private placeBar(): void {
    // The model's ready callback can lead here too, so data is not taken for granted.
    const info = this.getData();
    if (!info || !this.model) return;
    // With modelScale 1.2 and scale 1.5 the model gets 1.8 times MODEL_SCALE.
    this.model.scale = info.modelScale * info.scale * MODEL_SCALE;
    const { topNode, bodyNode, groundNode } = this.buffFx ?? {};
    const arrivals = [this.appearFront?.node, this.appearBack?.node];
    // Effects follow the unit's scale but not `modelScale`, so a model's own size doesn't change
    // them.
    for (const node of [topNode, bodyNode, groundNode, ...arrivals]) node?.setScale(info.scale);
    if (topNode) topNode.y = this.model.getTopPos().y;
    if (bodyNode) bodyNode.y = this.model.getHitPos().y;
    this.place(info);
  }

  // ---------------------------------------------------------------- actions

  override tigger(action: string, speed = 1, _force = false, mix = 0): void {
    // Kept even while silent, since the waiting action is later played at this speed. Only the
    // last name waits, and its `mix` is dropped.
    this.actionSpeed = speed;
    const name = modelAction(action);
    if (this.silent) this.pendingAction = name;
    else this.act(name, mix);
  }

  /** An animation; whoever has died doesn't stand up after it. */
  act(name: string, mix = 0): void {
    // Both factors count: stage speed 2 and action speed 1.5 play at 3. The `DJ` loop gets no
    // callback and so never reaches `endAction`, which is why `stand` sets the action speed back
    // itself.
    const speed = this.speed * this.actionSpeed;
    if (name === ModelActionName.DJ) this.model?.loopAction(name, true, speed, mix);
    else this.model?.playActionOnce(name, () => this.endAction(), !this.exit, speed, mix);
  }

  /** Only the action itself was so fast. */
  private endAction(): void {
    this.actionSpeed = 1;
    // After an action at 2 times 1.5 the model goes on at 2, the speed of the stage.
    if (this.model) this.model.timeScale = this.speed;
  }

  /** Those who are rare come in a light, all others in a cloud of dust. */
  override appearRun(): void {
    // Comes before the silent check, so that the run is at least remembered as the waiting action;
    // the light or dust is simply left out then.
    super.appearRun();
    if (this.silent) return;
    // A unit without data or without a row in the table counts as rarity 0 and gets the dust.
    const isRare = (HeroTable.get(this.getData()?.code ?? 0)?.rarity ?? 0) >= RARE;
    const [front, back] = isRare ? ['burst_gold', 'circle_gold'] : ['cloud_grey', 'quake_brown'];
    this.showArrival(this.appearFront, front);
    this.showArrival(this.appearBack, back);
  }

  /**
   * Called without an effect it ends an arrival: the source is emptied and the listener taken off.
   * Each arrival calls it that way when its animation is over, and `clear` does so for one cut
   * short.
   */
  private showArrival(player: SpinePlayer | undefined, effect = ''): void {
    if (!player) return;
    player.source = effect && BattleResPath.spine(effect);
    player.timeScale = this.speed;
    if (effect) player.playOnce('animation', () => this.showArrival(player));
    else player.setCompletionListener(undefined);
  }

  override playHit(action: string, speed = 1, force = false, mix = 0): void {
    this.flash();
    this.tigger(action, speed, force, mix);
  }

  flash(): void {
    const { model } = this;
    if (!model || this.silent) return;
    // A second hit during a flash starts it afresh. Without this the old tween would go on, and
    // its end would destroy the new light too early.
    this.endFlash();
    const light = variant(flash, model);
    model.setMaterial(0, light);
    this.light = light;
    const state = { strength: 0.9 };
    const onUpdate = () => light.set('strength', state.strength);
    // Strength falls from 0.9 to 0. At stage speed 2 the 0.3 seconds shrink to 0.15.
    this.flashTween = tween(state)
      .to(FLASH_TIME / this.speed, { strength: 0 }, { easing: 'circOut', onUpdate })
      .call(() => this.endFlash())
      .start();
  }

  /** It costs a pass of its own for as long as it is there. */
  private endFlash(): void {
    this.flashTween?.stop();
    this.light?.destroy();
    this.light = undefined;
  }

  // ---------------------------------------------------------------- death

  override die(effects?: EffectLayer): void {
    const info = this.getData();
    // The exit is held until `stand`, so further calls for the same death end here.
    if (this.exit || !info?.isDead) return;
    this.exit = ExitVisualRegistry.Ins.create(info.exitWay);
    this.exit.setSpeed(this.speed);
    this.exit.start(this, effects);
  }

  /** With its life bar. */
  fadeOut(seconds: number): void {
    this.bar?.fadeOut();
    tween(this.node)
      .to(seconds / this.speed, { opacity: 0 })
      .start();
  }

  clearBuffs(): void {
    const info = this.getData();
    // The data loses its buffs too; otherwise the next BUFF update would bring them all back.
    if (info) info.buffs = [];
    this.buffFx?.refresh([]);
    this.bar?.setBuffs([]);
  }

  override revive(): void {
    if (!this.exit) return;
    // Has to come before `showOrHide`, which does nothing while an exit is held. `stand` makes the
    // node opaque, and `showOrHide` then corrects that for a unit nobody may see.
    this.stand();
    this.showOrHide();
  }

  override get deathDone(): boolean {
    // A unit without an exit counts as done, so the living hold up no wait for the dead.
    return this.exit?.done ?? true;
  }

  override update(dt: number): void {
    this.exit?.update(dt);
  }

  private stand(): void {
    // A `fadeOut` may still be running on this node and would pull the opacity down again.
    stopTweens(this.node);
    this.endFlash();
    this.exit?.reset();
    this.exit = undefined;
    this.node.opacity = 255;
    this.actionSpeed = 1;
    this.act(ModelActionName.DJ);
  }

  // ---------------------------------------------------------------- the show

  protected override onSilentChanged(): void {
    // Plays with the `actionSpeed` that `tigger` stored while nobody watched.
    if (!this.silent && this.pendingAction) this.act(this.pendingAction);
    this.pendingAction = '';
    const info = this.getData();
    if (this.bar && info) {
      // Must be set before `refresh`, which decides by it whether lines glide or jump and whether
      // `angerFull` may shine.
      this.bar.skipping = this.silent;
      this.bar.refresh(info);
    }
    this.showOrHide();
  }

  protected override onSpeedChanged(): void {
    if (this.model) this.model.timeScale = this.speed * this.actionSpeed;
    this.buffFx?.setSpeed(this.speed);
    this.exit?.setSpeed(this.speed);
  }

  override play(): void {
    // `pause` has set the model's time scale to 0, so it is worked out anew from both speeds.
    this.onSpeedChanged();
    this.buffFx?.play();
    this.exit?.play();
  }

  override pause(): void {
    if (this.model) this.model.timeScale = 0;
    this.buffFx?.pause();
    this.exit?.pause();
  }

  override reset(): void {
    this.stand();
    this.bar?.reset();
  }

  override clear(): void {
    // Comes while the bar is still held, because it resets the bar as well. Afterwards the bar
    // goes to the pool and is forgotten here, so that `onDestroy` can't destroy one that another
    // unit has taken over.
    this.reset();
    this.buffFx?.clear();
    if (this.bar) NodePoolMgr.Ins.put(NodePoolType.UnitInfoBar, this.bar.node);
    this.bar = undefined;
    if (this.model) this.model.source = '';
    this.showArrival(this.appearFront);
    this.showArrival(this.appearBack);
    this.pendingAction = '';
  }

  override reuse(): void {
    this.node.active = true;
    this.reset();
  }

  override unuse(): void {
    this.clear();
  }

  override onDestroy(): void {
    // The bar lies in another layer and wouldn't go with this node. After `clear` there is none
    // left to destroy.
    if (this.bar?.isValid) this.bar.node.destroy();
    super.onDestroy();
  }
}
