import { EntityType } from '../../data/EntityType';
import { Quality } from '../../data/Quality';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Of the furnace's skeleton: how its balls are called, each with a number for its colour, and their slots. */
const balls = [
  ['zqiu0', 21],
  ['tx_0', 26],
  ['gqiu0', 22],
  ['cqiug0', 23],
] as const;
/** The colour that the animation shows by itself. */
const OWN = 6;

/** The balls in the furnace have the colour of the best treasure that comes out. */
export function colorBalls(furnace: SpinePlayer, toys: readonly { code: number }[] = []): void {
  const qualities = toys.map(({ code }) => EntityFactory.Ins.createByType(EntityType.Toy, code)?.quality ?? 0);
  const best = Math.min(Quality.Gold, Math.max(Quality.Blue, ...qualities));
  for (const [name, slot] of balls) {
    const [own, other] = [`${name}${OWN}`, `${name}${best - 2}`];
    if (furnace.hasAttachment(slot, own)) furnace.replaceAttachment(slot, own, other);
  }
}
