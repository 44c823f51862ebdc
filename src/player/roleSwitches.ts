import { SwitchKey } from '../data/SwitchKey';

/** Switches that only the player's role knows, by what they do. */
export const RoleSwitch = {
  /** The role takes the picture that the player has at the host. */
  AvatarSync: SwitchKey.Switch10022,
  HideRedeemCode: SwitchKey.Switch10023,
  /** The host keeps the game among the player's favourites, in three steps. */
  CollectSteps: SwitchKey.Switch10051,
} as const;
