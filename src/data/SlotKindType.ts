/** Tabs of the handbook, in their order. */
export enum SlotKindType {
  Hero = 0,
  Toy = 1,
  Skin = 2,
  Magic = 3,
}
