/** Whoever plays in the world has this friend, and previews show them too. */
export const sampleFriend = { roleId: 100_888, name: '道友888' } as const;
