/** For what may begin anew before it has ended: what an earlier attempt still waits for does nothing any more. */
export class Attempts {
  private current = 0;

  begin(): void {
    this.current++;
  }

  /** The callback, as long as no other attempt has begun. */
  only<Args extends unknown[]>(callback: (...args: Args) => void): (...args: Args) => void {
    const { current } = this;
    return (...args) => {
      if (current === this.current) callback(...args);
    };
  }
}
