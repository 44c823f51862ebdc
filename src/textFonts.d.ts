/** Made by the build from the texts in our code. */
declare module 'virtual:text-fonts' {
  /** Characters of the font that comes with the page. */
  export const login: string;
  /** Characters of the other one, and its address. */
  export const game: string;
  export const gameFile: string;
}
