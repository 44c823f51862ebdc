/** Milliseconds. */
const TIMEOUT = 30_000;

/** Without a status, nothing came back. */
type Answered = (status?: number, answer?: string) => void;

export function postText(url: string, text: string, done: Answered): void {
  const request = new XMLHttpRequest();
  request.open('POST', url);
  request.timeout = TIMEOUT;
  request.onload = () => done(request.status, request.responseText);
  for (const event of ['ontimeout', 'onerror'] as const) {
    request[event] = () => {
      console.log(`clilog xhr.${event}`);
      done();
    };
  }
  request.send(text);
}
