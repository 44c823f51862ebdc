/** Events of scrolling lists and their cells. */
export enum ListViewEnum {
  ScrollBegan = 0,
  ScrollEnded = 1,
  /** With the first and the end visible index, once every visible cell exists. */
  CellsBuilt = 2,
  /** Sent by a cell on its own node, with its index and whether it is selected. */
  ItemSelected = 'item-selected',
}
