import { BaseView } from './BaseView';

/** Base of hints that other code shows and hides. */
export abstract class OverlayView<Args = undefined> extends BaseView<Args> {}
