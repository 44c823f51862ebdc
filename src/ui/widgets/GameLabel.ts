import { RegisterClass } from '../../core/base/RegisterClass';
import { LanguageType } from '../../core/enums/LanguageType';
import { ResMgr } from '../../core/res/ResMgr';
import { TablePackLoader } from '../../core/text/TablePackLoader';
import { BitmapFont, Font } from '../../engine/assets/Font';
import { Label } from '../../engine/components/Label';
import type { Done } from '../../engine/drivers';
import { field } from '../../engine/fields';
import { port } from '../../engine/port';
import { HeldAsset } from './HeldAsset';

/** The language that the player has chosen; the settings fill it. */
export const playerLanguage = port({ get: (): LanguageType => LanguageType.Default });

/** A text whose prefab is written in Chinese and shown in the player's language, in a font by its path. */
@RegisterClass('GameLabel')
export class GameLabel extends Label {
  private _sourceDirty = false;
  private _loadId = 0;
  private _source = '';
  private readonly held = new HeldAsset<Font>(this);

  /** A font's path; ".ttf" and ".fnt" tell its kind. The load begins with the next frame. */
  @field
  get source(): string {
    return this._source;
  }

  set source(source: string) {
    if (source === this._source) return;
    this.cancelLoad();
    this._source = source ?? '';
    this._sourceDirty = true;
    if (this.isLive) this.scheduleOnce(this.load);
  }

  override get font(): Font | undefined {
    return super.font;
  }

  override set font(font: Font | undefined) {
    super.font = font;
    this.held.set(font);
  }

  override onLoad(): void {
    super.onLoad();
    const language = playerLanguage.get();
    if (language !== LanguageType.Chinese && language !== LanguageType.Default) {
      this.string = TablePackLoader.getResText(this.string);
    }
    this.held.set(this._font);
    if (this._source) this._sourceDirty = true;
  }

  override onEnable(): void {
    super.onEnable();
    if (this._sourceDirty) this.scheduleOnce(this.load);
  }

  override onDestroy(): void {
    this.cancelLoad();
    this.font = undefined;
    this._source = '';
    super.onDestroy();
  }

  private load(): void {
    this._sourceDirty = false;
    if (!this._source) {
      this.font = undefined;
      return;
    }
    const [path = ''] = this._source.split(this._source.includes('.ttf') ? '.ttf' : '.fnt');
    const type = isBitmapFont(this._source) ? BitmapFont : Font;
    this._loadId = ResMgr.resInstance.load<Font>(path, type, this.onLoaded);
  }

  /** Without the new font the old one stays. */
  private readonly onLoaded: Done<Font> = (_error, font) => {
    this._loadId = 0;
    if (font) this.font = font;
  };

  private cancelLoad(): void {
    ResMgr.resInstance.cancelLoad(this._loadId);
    this._loadId = 0;
  }
}

/** Bitmap fonts stand in a folder of their own, so their paths need no extension. */
const isBitmapFont = (path: string) => !path.includes('.ttf') && /\.fnt|\bbmf\//.test(path);
