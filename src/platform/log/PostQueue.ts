/*
 * Queues log records and posts them from the front. `add` starts the sending, `isSending` makes
 * later records wait, and `onAnswer` schedules a retry or lets `goOn` take the next record.
 */
import { drivers } from '../../engine/drivers';
import { postText } from './postText';

/** Milliseconds. */
const RETRY_DELAY = 2500;
const RETRIES = 6;

interface Post {
  url: string;
  text: string;
  retries: number;
}

/** Sends one record after the other. */
export class PostQueue {
  private readonly waiting: Post[] = [];
  private isSending = false;

  add(url: string, text: string, isRetried: boolean): void {
    this.waiting.push({ url, text, retries: isRetried ? RETRIES : 0 });
    this.sendNext();
  }

  private sendNext(): void {
    if (this.isSending) return;
    const post = this.waiting.shift();
    if (!post) return;
    this.isSending = true;
    console.log('clilog _post', post.text);
    try {
      postText(post.url, post.text, (status, answer) => this.onAnswer(post, status, answer));
    } catch (error) {
      // Without this reset `sendNext` would keep returning early. The failed record is not queued
      // again.
      this.isSending = false;
      console.error('clilog _post error', error);
    }
  }

  /** A server that refuses holds up what comes after; one that is silent does not. */
  private onAnswer(post: Post, status?: number, answer?: string): void {
    const isOk = status !== undefined && status >= 200 && status < 400;
    if (status !== undefined) console.log(isOk ? 'clilog ok' : 'clilog err', status, answer);
    const isRetried = !isOk && post.retries > 0;
    if (isRetried) {
      drivers.clock.setTimeout(() => {
        // Goes before the records that waited meanwhile. With 6 retries a record is sent 7 times
        // at most.
        this.waiting.unshift({ ...post, retries: post.retries - 1 });
        this.goOn();
      }, RETRY_DELAY);
    }
    // A refusal that will be retried skips this, so `isSending` stays set until the timer calls
    // `goOn`.
    if (!isRetried || status === undefined) this.goOn();
  }

  private goOn(): void {
    this.isSending = false;
    this.sendNext();
  }
}
