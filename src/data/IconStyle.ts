/** How an item icon is framed. `Plus` tints the frame with the colour of the quality. */
export enum IconStyle {
  Normal = 0,
  Plus = 1,
}
