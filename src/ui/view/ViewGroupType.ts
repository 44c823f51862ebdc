/** Of the views of one group only one stands open at a time. */
export enum ViewGroupType {
  None = 0,
  Group1 = 1,
}
