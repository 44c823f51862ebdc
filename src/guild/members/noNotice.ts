/** What a guild tells its members as long as nobody has written anything. */
export const NO_NOTICE = '这个掌门很懒什么啥都不知道.';
