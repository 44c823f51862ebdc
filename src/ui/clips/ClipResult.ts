/** What a skill or buff did to one unit, as far as the clips read it. */
export interface ClipResult {
  /** 0 for nobody. */
  readonly casterId: number;
  /** The unit that it happened to; 0 for none. */
  readonly entityId: number;
  readonly skillId: number;
  readonly effectId: number;
  /** The battle that it belongs to. */
  readonly recordUuid: string;
  /** A battle that is computed here waits until this has been shown. */
  readonly pending: boolean;
  effect?: {
    /** Change of life, below 0 for damage. */
    value: number;
    buffAdd?: unknown;
    buffDel?: unknown;
  };
  clone(): ClipResult;
}
