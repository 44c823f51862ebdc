type Reporter = (error: unknown, where: string) => void;

let reporter: Reporter = (error, where) => console.error(`${where}:`, error);

/** An error in one callback is reported, and the frame goes on with the others. */
export function reportError(error: unknown, where: string): void {
  reporter(error, where);
}

export function setErrorReporter(report: Reporter): void {
  reporter = report;
}
