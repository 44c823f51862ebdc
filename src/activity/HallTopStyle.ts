/** How the hall of activities draws its top. */
export enum HallTopStyle {
  None = 0,
  Normal = 1,
  Purple = 2,
}
