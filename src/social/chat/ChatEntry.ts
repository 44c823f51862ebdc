import type { ChatCellKind } from './ChatEnum';
import type { ChatMessage } from './ChatMsg';

/** A message that has come. Views show it and never copy it. */
export interface ChatEntry {
  readonly info: ChatMessage;
  /** As markup, built once. */
  readonly text: string;
  /** 0 until a view has placed it. */
  kind: ChatCellKind | 0;
}
