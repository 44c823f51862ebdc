/** How mini-game hosts are asked for something that takes time. */
export interface HostCall<Answer = unknown> {
  success?: (answer: Answer) => void;
  fail?: (error: HostError, code?: number) => void;
}

export interface HostError {
  errCode?: number;
  errno?: number;
  errMsg?: string;
}
