/** In front of a unit or behind it; also the sign of a unit's side, `Front` for the left one. */
export enum EffectDepthType {
  Front = 1,
  Back = -1,
}
