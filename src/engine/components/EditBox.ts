/*
 * Keeps a text that the user edits through a text entry opened by the input driver, and mirrors it
 * in a label. The presence of `entry` means that editing is under way: `edit` sets it,
 * `endEditing` clears it, and what the host reports in between arrives through the callbacks.
 * Typed text is limited and announced; text set by code goes to the open entry and the label
 * without an event.
 */
import { Component } from '../Component';
import { drivers, type TextEntry } from '../drivers';
import { field } from '../fields';
import { registerClass } from '../registry';
import type { Label } from './Label';

/**
 * A tap opens the host's text entry over the node. Sends "editing-began", "text-changed", "editing-return" for the
 * Enter key and "editing-ended". Code that sets the text tells nobody.
 */
export class EditBox extends Component {
  /** Shows the text, or the placeholder, which is half transparent. */
  @field label?: Label;
  /** 0: no limit. */
  @field maxLength = 0;
  @field multiline = false;
  @field editable = true;
  private _string = '';
  private _placeholder = '';
  private _password = false;
  private entry?: TextEntry;

  @field
  get string(): string {
    return this._string;
  }

  set string(value: string | number) {
    // Null and undefined become the empty text, numbers their digits. `maxLength` is not applied
    // here.
    this._string = String(value ?? '');
    this.entry?.setText?.(this._string);
    this.show();
  }

  @field
  get placeholder(): string {
    return this._placeholder;
  }

  set placeholder(value: string) {
    this._placeholder = value;
    this.show();
  }

  @field
  get password(): boolean {
    return this._password;
  }

  set password(value: boolean) {
    this._password = value;
    this.show();
  }

  edit(): void {
    // A second tap while the entry is open must not open another, as the first would then be lost
    // without being closed.
    if (this.entry || !this.editable || !this.isLive) return;
    this.entry = drivers.input.open(this.node, {
      text: this._string,
      placeholder: this._placeholder,
      maxLength: this.maxLength,
      multiline: this.multiline,
      password: this._password,
      fontSize: this.label?.fontSize ?? 24,
      onChange: text => this.typed(text),
      onReturn: () => this.node.emit('editing-return', this),
      onEnd: () => this.endEditing(),
    });
    this.node.emit('editing-began', this);
  }

  endEditing(): void {
    const { entry } = this;
    if (!entry) return;
    // Cleared before closing, so that an `onEnd` sent by `close` finds nothing to end and
    // "editing-ended" is sent once.
    this.entry = undefined;
    entry.close();
    this.node.emit('editing-ended', this);
  }

  private typed(text: string): void {
    // By characters, so that none is cut in two.
    const allowed = this.maxLength > 0 ? [...text].slice(0, this.maxLength).join('') : text;
    // The host still holds the longer text and has to be given the cut one.
    if (allowed !== text) this.entry?.setText?.(allowed);
    if (allowed === this._string) return;
    this._string = allowed;
    this.show();
    this.node.emit('text-changed', this);
  }

  private show(): void {
    if (!this.label) return;
    // One dot for each character, not for each UTF-16 unit. An empty password leaves `shown`
    // empty, so the placeholder appears unmasked.
    const shown = this._password ? '●'.repeat([...this._string].length) : this._string;
    this.label.string = shown || this._placeholder;
    this.label.node.opacity = shown ? 255 : 128;
  }

  override onLoad(): void {
    this.show();
  }

  override onEnable(): void {
    this.node.on('touch-end', this.edit, this);
  }

  override onDisable(): void {
    this.node.off('touch-end', this.edit, this);
    this.endEditing();
  }
}

registerClass('EditBox', EditBox);
