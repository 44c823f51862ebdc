import { View } from '../ui/view/View';

/** Base of the guild's other windows: `closeAllGuildWindows` closes them. */
export abstract class GuildViewBase<Args = undefined> extends View<Args> {}
