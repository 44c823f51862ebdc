import { RegisterClass } from '../../core/base/RegisterClass';
import { engine } from '../../engine/Engine';
import type { PointLike } from '../../engine/math';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TurretTable } from '../TurretTable';
import { boostLines } from './boostLines';

interface Args {
  /** In `TurretTable`. */
  code: number;
  /** In the world: the tip stands above it. */
  pos: PointLike;
}

const GAP = 30;

/** What a boost does. */
@RegisterClass('BoostTipView')
export class BoostTipView extends View<Args> {
  override closeSound = false;
  private readonly beside = this.g('beside');
  private readonly box = this.g('box');
  private readonly lb_name = this.c('lb_name', GameLabel);
  private readonly lb_lines = this.c('lb_lines', GameLabel);

  protected override onShow(): void {
    this.listen(this.beside, 'touch-end', () => this.close());
    this.listen(this.box, 'size-changed', this.place);
    this.listen(engine, 'resize', this.place);
  }

  override refresh(): void {
    const boost = TurretTable.get(this.args.code);
    this.lb_name.string = boost?.name ?? '';
    this.lb_lines.string = boost
      ? `${boostLines(boost)
          .map(line => line.join('：'))
          .join('\n')}(探险战斗)`
      : '';
    this.place();
  }

  private place(): void {
    const { y } = this.root!.toLocal(this.args.pos);
    this.box.setPosition(0, y + this.box.height * this.box.anchorY + GAP);
  }
}

sampleArgs(BoostTipView, () => ({ code: 1, pos: { x: 360, y: 500 } }));
