import { RegisterClass } from '../../../core/base/RegisterClass';
import { Logger } from '../../../core/log/Logger';
import { ResMgr } from '../../../core/res/ResMgr';
import { ResPath } from '../../../core/res/ResPath';
import { Prefab } from '../../../engine/assets/Prefab';
import { instantiate } from '../../../engine/instantiate';
import type { PointLike } from '../../../engine/math';
import { Node } from '../../../engine/Node';
import { Masker } from '../../view/Masker';
import { sampleArgs } from '../../view/samples';
import { View } from '../../view/View';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { EffectTipItem } from './EffectTipItem';

export enum TipKind {
  /** A skeleton that plays once. */
  spine = 0,
  /** With an `EffectTipItem` on its root. */
  prefab = 1,
}

export interface EffectTip {
  kind: TipKind;
  source: string;
  /** Of a skeleton; by default the animation is called like the file. */
  anim?: string;
  /** From the middle of the screen. */
  pos?: PointLike;
  /** For the prefab. */
  params?: unknown;
  /** The game is dark and takes no touches as long as the tip plays. */
  mask?: boolean;
}

/** Tips that play at the same time. */
export interface TipBatch {
  items: readonly EffectTip[];
}

interface ShownTip {
  readonly node: Node;
  /** Held as long as the tip is there. */
  readonly prefab?: Prefab;
  /** How often it has begun: the end of an earlier time is nobody's business. */
  starts: number;
}

/** Seconds to wait for a skeleton that doesn't come, or can't do what is wanted. */
const PATIENCE = 5;

/** Short effects over everything else. It closes with the last one. */
@RegisterClass('EffectTipView')
export class EffectTipView extends View<TipBatch | undefined> {
  override blockInput = false;
  override closeSound = false;
  private readonly masker = new Masker(this);
  /** They wait for the view itself. */
  private pending: TipBatch[] = [];
  /** A prefab has one tip at a time, and so has an animation of a skeleton. */
  private readonly activeTips = new Map<string, ShownTip>();
  /** Ids of the loads, by path. */
  private readonly loadingTips = new Map<string, number>();
  /** Keys of the tips that want the game to be dark. */
  private readonly maskedTips = new Set<string>();

  addTips(batch: TipBatch): void {
    if (this.isShown) this.playTips([batch]);
    else this.pending.push(batch);
  }

  override refresh(batch?: TipBatch): void {
    if (batch) this.addTips(batch);
  }

  protected override onShow(): void {
    if (this.pending.length) this.playTips(this.pending.splice(0));
  }

  /** Also when it never came to the screen. */
  override hide(): void {
    super.hide();
    this.pending = [];
  }

  protected override onHide(): void {
    for (const id of this.loadingTips.values()) ResMgr.resInstance.cancelLoad(id);
    this.loadingTips.clear();
    for (const key of [...this.activeTips.keys()]) this.drop(key);
    this.maskedTips.clear();
    this.masker.active = false;
  }

  override destroy(): void {
    super.destroy();
    this.masker.dispose();
  }

  private playTips(batches: readonly TipBatch[]): void {
    const tips = batches.flatMap(({ items }) => items);
    for (const tip of tips) {
      if (tip.mask) this.maskedTips.add(keyOf(tip));
      if (tip.kind === TipKind.spine) this.playSkeleton(tip);
      else this.playPrefab(tip);
    }
    this.settle();
  }

  private playSkeleton(tip: EffectTip): void {
    const key = keyOf(tip);
    const player = this.activeTips.get(key)?.node.getComponent(SpinePlayer) ?? this.addSkeleton(key, tip);
    player.play(animationOf(tip), false, true);
    player.setCompletionListener(() => this.remove(key));
  }

  private addSkeleton(key: string, tip: EffectTip): SpinePlayer {
    const player = new Node('tip').addComponent(SpinePlayer);
    player.source = tip.source;
    this.add(key, { node: player.node, starts: 0 }, tip.pos);
    player.scheduleOnce(() => {
      if (!player.hasAnimation(animationOf(tip))) this.remove(key);
    }, PATIENCE);
    return player;
  }

  /** What is asked for while its prefab is on the way is left out. */
  private playPrefab(tip: EffectTip): void {
    if (this.activeTips.has(tip.source)) this.start(tip);
    else if (!this.loadingTips.has(tip.source)) this.loadPrefab(tip);
  }

  private loadPrefab(tip: EffectTip): void {
    const { source } = tip;
    const id = ResMgr.resInstance.load(source, Prefab, (_error, prefab) => {
      this.loadingTips.delete(source);
      if (prefab) {
        ResMgr.resInstance.addRefs(prefab);
        this.add(source, { node: instantiate(prefab), prefab, starts: 0 }, tip.pos);
        this.start(tip);
      } else this.remove(source);
    });
    if (id) this.loadingTips.set(source, id);
  }

  private start({ source, params }: EffectTip): void {
    const tip = this.activeTips.get(source)!;
    const item = tip.node.getComponent(EffectTipItem);
    if (!item) {
      Logger.error(`${source} can't be shown as a tip`);
      this.remove(source);
      return;
    }
    const start = ++tip.starts;
    item.show(params, () => {
      if (this.activeTips.get(source) === tip && tip.starts === start) this.remove(source);
    });
  }

  private add(key: string, tip: ShownTip, pos?: PointLike): void {
    if (pos) tip.node.position = pos;
    this.root!.addChild(tip.node);
    this.activeTips.set(key, tip);
  }

  private remove(key: string): void {
    this.drop(key);
    this.settle();
  }

  private drop(key: string): void {
    const tip = this.activeTips.get(key);
    this.activeTips.delete(key);
    this.maskedTips.delete(key);
    tip?.node.destroy();
    ResMgr.resInstance.decRefs(tip?.prefab);
  }

  /** After tips have come or gone. */
  private settle(): void {
    this.masker.active = this.maskedTips.size > 0;
    if (!this.activeTips.size && !this.loadingTips.size) this.close();
  }
}

const animationOf = ({ source, anim }: EffectTip): string => anim ?? source.slice(source.lastIndexOf('/') + 1);

const keyOf = (tip: EffectTip): string =>
  tip.kind === TipKind.spine ? `${tip.source}+${animationOf(tip)}` : tip.source;

sampleArgs(EffectTipView, () => ({
  items: [
    { kind: TipKind.prefab, source: ResPath.prefabPath('FightPowerTip'), params: { add: 2300, total: 1234567 } },
    { kind: TipKind.spine, source: ResPath.effectPath('levelup'), anim: 'idle', pos: { x: 0, y: -200 } },
  ],
}));
