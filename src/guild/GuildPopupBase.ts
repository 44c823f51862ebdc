import { PopupView } from '../ui/view/PopupView';

/** Base of the guild's pop-ups: `closeAllGuildWindows` closes them. */
export abstract class GuildPopupBase<Args = undefined> extends PopupView<Args> {}
