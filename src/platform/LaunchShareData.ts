import type { ShareKind } from '../data/ShareKind';

/**
 * The link from which the player started the game, by what it leads to. The host's adapter puts it here, and whoever
 * follows it takes it out.
 */
export const LaunchShareData = new Map<ShareKind, { friendId?: number | bigint }>();
