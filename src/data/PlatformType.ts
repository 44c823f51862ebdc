export enum PlatformType {
  H5 = 0,
  Native = 1,
  Xyx = 2, // mini-game inside a host app
  Qqzone = 3,
  iOS = 4,
  Android = 5,
}

/** The engine's name of the operating system → the number by which servers and switches know it. */
export const os2Id: Readonly<Record<string, number>> = {
  Windows: 1,
  macOS: 2,
  Linux: 3,
  iOS: 4,
  Android: 5,
  '': 6, // not recognised
};
