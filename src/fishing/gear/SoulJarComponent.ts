import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RandomUtil } from '../../core/math/RandomUtil';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import type { Fish } from '../../net/records/Fish';
import { SpiritTable } from '../fishingTables';
import { SpiritSpineComponent } from '../SpiritSpineComponent';
import { kindOf } from './jarRules';
import { wander } from './wander';

/** Spirits swim about in a hero's jar. */
@RegisterClass('SoulJarComponent')
export class SoulJarComponent extends BaseComponent {
  /** Copied for each spirit. */
  @field figure!: Node;
  /** Others are there, but not seen. */
  @field most = 4;
  /** How far up or down a spirit goes at once. */
  @field depth = 40;
  private spirits: readonly Fish[] = [];
  private figures: Node[] = [];

  get data(): readonly Fish[] {
    return this.spirits;
  }

  /** Those that are there already swim on. */
  set data(spirits: readonly Fish[]) {
    const isSame =
      spirits.length === this.spirits.length && spirits.every((each, i) => isAlike(each, this.spirits[i]!));
    this.spirits = spirits;
    if (!isSame && this.isLive) this.fill();
  }

  override onEnable(): void {
    super.onEnable();
    this.fill();
  }

  override onDisable(): void {
    super.onDisable();
    this.clear();
  }

  private fill(): void {
    this.clear();
    this.figures = seenOf(this.spirits, this.most).map(({ code }) => {
      const figure = instantiate(this.figure);
      figure.active = true;
      figure.setPosition(RandomUtil.rangeInt(0, this.node.width), RandomUtil.rangeInt(0, this.node.height));
      this.node.addChild(figure);
      const spine = figure.getComponent(SpiritSpineComponent)!;
      spine.onLoaded = () => wander(figure, this.depth);
      spine.data = code;
      return figure;
    });
  }

  private clear(): void {
    for (const figure of this.figures) figure.destroy();
    this.figures = [];
  }
}

const isAlike = (one: Fish, other: Fish) => one.uuid === other.uuid && one.code === other.code;

/** From each kind in turn, the plainest first. */
export function seenOf(spirits: readonly Fish[], most: number): Fish[] {
  const qualityOf = ({ code }: Fish) => SpiritTable.get(code)?.quality ?? 0;
  const kinds = [...new Set(spirits.map(kindOf))].map(kind => spirits.filter(spirit => kindOf(spirit) === kind));
  const rounds = kinds.flatMap(ofKind =>
    ofKind.sort((a, b) => qualityOf(a) - qualityOf(b)).map((spirit, round) => ({ spirit, round })),
  );
  rounds.sort((a, b) => a.round - b.round);
  return rounds.slice(0, most).map(({ spirit }) => spirit);
}
