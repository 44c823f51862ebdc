export enum ChatChannel {
  Zero = 0,
  PublicChannel = 1,
  GuildChannel = 2,
  SystemChannel = 3,
  PrivateChannel = 4,
  WorldChannel = 5, // everyone on the player's own server
  CrossServerChannel = 6,
  NewZoneChannel = 7,
  ChatChannel_8 = 8,
  ChatChannel_9 = 9,
}

export const ChatChannelName: Readonly<Record<number, string>> = {
  [ChatChannel.PublicChannel]: '世界',
  [ChatChannel.WorldChannel]: '同服',
  [ChatChannel.PrivateChannel]: '私聊',
  [ChatChannel.GuildChannel]: '门派',
};

/** The number a channel has in shared links. */
export const ChatChannelCode: Readonly<Record<number, number>> = {
  [ChatChannel.PublicChannel]: 2,
  [ChatChannel.GuildChannel]: 3,
  [ChatChannel.PrivateChannel]: 1,
};
