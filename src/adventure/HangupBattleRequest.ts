/** The battle that the adventure asks for, and then plays. */
export class HangupBattleRequest {
  /** Empty while no battle runs. */
  uuid = '';
  /** Seconds without a battle. */
  timeout = 0;
  /** When it came, on the clock of `TimerMgr`. */
  startDt = 0;

  reset(): void {
    this.uuid = '';
    this.timeout = 0;
    this.startDt = 0;
  }
}
