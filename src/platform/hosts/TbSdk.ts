/** The maker's own SDK for web pages. */
export interface TbSdk {
  init(options: { appid: string; debug: boolean; platform: string }, done: (answer: unknown) => void): void;
  pay(order: object, done: (answer: unknown) => void): void;
  reportRole(role: object, done: (answer: unknown) => void): void;
}
