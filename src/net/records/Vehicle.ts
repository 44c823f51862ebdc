import { type Decoded, list, message, text, u32 } from '../message/message';

/** A celestial book. */
export const Vehicle = message({
  /** In `CelestialBookTable`. */
  code: u32(1),
  /** Who wears it. */
  heroUuid: text(2),
  starLv: u32(3),
});
export interface Vehicle extends Decoded<typeof Vehicle> {}

/** All of a player's books; they share their level and refinement. */
export const VehicleInfo = message({
  /** Steps taken in all. */
  level: u32(1),
  refine: u32(2),
  vehicles: list(3, Vehicle),
});
export interface VehicleInfo extends Decoded<typeof VehicleInfo> {}
