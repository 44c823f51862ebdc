/** What the player does to send a message. */
export enum ChatSendType {
  Zero = 0,
  None = 1,
  Level = 2,
  /** In the chat window. */
  Length = 3,
  /** In a panel that shows one channel. */
  Panel = 4,
}

/** What a link in a message leads to. */
export enum ChatLinkKind {
  Zero = 0,
  /** A function of the game. */
  Jump = 1,
  /** A player, a guild or a thing. */
  Entity = 2,
}

/** How a channel's panel shows a message. */
export enum ChatCellKind {
  Other = 1,
  /** The player's own. */
  Self = 2,
  System = 3,
  /** The day and time between messages. */
  Time = 4,
}

/** What `ChatModule` announces. */
export enum ChatModuleEventType {
  /** The request, and the entries that are new. One for `msgId` 0 brings the channel's newest: show it afresh. */
  HistoryArrived = 0,
  PeersChanged = 1,
  /** The new entry. */
  NewMsg = 2,
  /** The private chat forgets whom it showed. */
  PeerCleared = 3,
  MessageSent = 4,
  /** By a line of the marquee: it has passed. */
  MarqueeDone = 5,
  MarqueeQueued = 6,
  /** The code of an emoji, "001". */
  EmojiPicked = 7,
  /** The new channel. */
  ChannelChanged = 8,
}
