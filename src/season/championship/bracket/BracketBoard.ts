import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Graphics } from '../../../engine/components/Graphics';
import { field } from '../../../engine/fields';
import type { Seat } from './bracketSeats';
import { drawWays } from './drawWays';
import { HighPVPBracketSlotComp } from './HighPVPBracketSlotComp';

/** The drawing of a knockout. `bracketBoard` makes its nodes. */
@RegisterClass('BracketBoard')
export class BracketBoard extends BaseComponent {
  @field ways!: Graphics;
  private slots?: HighPVPBracketSlotComp[];

  show(seats: readonly Seat[]): void {
    this.slots ??= this.node.getComponentsInChildren(HighPVPBracketSlotComp);
    for (const [i, slot] of this.slots.entries()) slot.data = seats[i];
    drawWays(this.ways, seats);
  }
}
