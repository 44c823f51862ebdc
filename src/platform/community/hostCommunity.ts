import type { PointLike } from '../../engine/math';
import { SDKMgr } from '../SDKMgr';

// What the game asks of the community that its host has around it. The host tells by itself what the player does there,
// and one without a community ignores all of this.

const tell = (kind: string, more: object = {}) => SDKMgr.Ins.sdk.cmd({ kind, ...more });

/** The host's own button lies above the whole game, and leads to the community. */
export const showHostButton = (visible: boolean): void => tell('CommunityButton', { visible });
/** By its upper left corner, in the game's coordinates. */
export const placeHostButton = ({ x, y }: PointLike): void => tell('CommunityButtonPos', { x, y });

export const enterCommunity = (): void => tell('Community', { subType: 'enter' });
/** The host then tells what the player has done so far. */
export const askCommunityStatus = (): void => tell('Community', { subType: 'status' });
export const followChannel = (): void => tell('Community', { subType: 'FollowChannel' });

export const openSidebar = (): void => tell('OpenSidebar');
/** Among the player's own programs at the host. */
export const addToPrograms = (): void => tell('AddDesktop');
