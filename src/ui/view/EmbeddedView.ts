import { BaseView } from './BaseView';

/** Base of what stays on its layer and places itself, such as the short texts over the game. */
export abstract class EmbeddedView<Args = undefined> extends BaseView<Args> {}
