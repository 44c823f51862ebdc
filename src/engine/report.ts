type Reporter = (error: unknown, where: string) => void;

const toConsole: Reporter = (error, where) => console.error(`${where}:`, error);
let reporter = toConsole;

/** An error in one callback is reported, and the frame goes on with the others. */
export function reportError(error: unknown, where: string): void {
  reporter(error, where);
}

/** Without one, errors go to the console. */
export function setErrorReporter(report = toConsole): void {
  reporter = report;
}
