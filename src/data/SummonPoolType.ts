export enum SummonPoolType {
  Lower = 1,
  High = 2,
  Race = 3,
  Friend = 4,
}
