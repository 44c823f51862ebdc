import { RegisterClass } from '../core/base/RegisterClass';
import { View } from '../ui/view/View';

/** Base of the guild's other windows: `closeAllGuildWindows` closes them. */
@RegisterClass('GuildViewBase')
export abstract class GuildViewBase<Args = undefined> extends View<Args> {}
