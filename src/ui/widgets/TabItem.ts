import { RegisterClass } from '../../core/base/RegisterClass';
import { NodeFinder } from '../../core/res/NodeFinder';
import { Color } from '../../engine/Color';
import { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { Node } from '../../engine/Node';
import { type DotOptions, RedDotMgr } from '../common/reddot/RedDotMgr';
import { GameSprite } from './GameSprite';
import { ScaleButton } from './ScaleButton';
import { SpinePlayer } from './SpinePlayer';

export interface TabRecord {
  /** What the tab stands for; by default its place in the list. */
  index?: number;
  text?: string;
  /** Pictures by their paths; without a second one the selected tab keeps the first. */
  icon?: string;
  selectedIcon?: string;
  fontSize?: number;
  /** "#rrggbb", selected or not. */
  fontFixedColor?: string;
  /** A red-dot key; the dot shows its count. */
  notice?: number;
  noticeParams?: DotOptions;
  /** A tap only shows the hint, if there is one. */
  locked?: boolean;
  lockTip?: string;
  /** A skeleton that plays on the selected tab. */
  effect?: { path: string; animation: string; isLoop?: boolean };
  /** After the bar's own handler. */
  onClick?(index: number): void;
}

/** How far inside its corner a tab has its red dot. */
const DOT_INSET = { x: 12, y: 10 };

/**
 * One tab of a `TabBar`. Below it lie what only the selected tab shows, the "icon" and "text" side by side or one above
 * the other, and a red dot that the view may show.
 */
@RegisterClass('TabItem')
export class TabItem extends ScaleButton {
  /** Of the text. */
  @field normalColor = Color.WHITE;
  @field selectedColor = Color.WHITE;
  private _data?: TabRecord;
  private effect?: SpinePlayer;
  /** The key whose dot this tab has. */
  private notice = 0;
  /** The prefab's. */
  private normalSize?: number;

  get data(): TabRecord | undefined {
    return this._data;
  }

  /** The plain dot, for views that decide themselves whether there is one. */
  get redDot(): Node {
    return this.node.children[2]!;
  }

  show(data: TabRecord, isSelected: boolean): void {
    this._data = data;
    this.node.children[0]!.active = isSelected;
    const { text = '', fontSize, fontFixedColor, icon = '', selectedIcon = icon, effect } = data;
    const sprite = this.part('icon')!.getComponent(GameSprite)!;
    sprite.source = isSelected ? selectedIcon : icon;
    sprite.node.active = sprite.source !== '';
    const label = this.part('text')!.getComponent(Label)!;
    label.string = text;
    this.normalSize ??= label.fontSize;
    label.fontSize = fontSize ?? this.normalSize;
    label.node.active = text !== '';
    const color = isSelected ? this.selectedColor : this.normalColor;
    label.node.color = fontFixedColor ? Color.fromHex(fontFixedColor) : color;
    this.showEffect(isSelected ? effect : undefined);
    this.showNotice();
  }

  /** Gives its dot back, which another tab may need. */
  dropNotice(): void {
    if (this.notice) RedDotMgr.Ins.detachDot(this.notice);
    this.notice = 0;
  }

  override onEnable(): void {
    super.onEnable();
    this.showNotice();
  }

  override onDisable(): void {
    super.onDisable();
    this.dropNotice();
  }

  private part(name: string): Node | undefined {
    return NodeFinder.getNode(this.node, name);
  }

  /** A key has one dot at a time: where another view shows it, it stays. */
  private showNotice(): void {
    const { notice: key = 0, noticeParams } = this._data ?? {};
    if (key === this.notice || !this.isLive) return;
    this.dropNotice();
    if (!key) return;
    const x = this.node.width / 2 - DOT_INSET.x;
    const y = this.node.height / 2 - DOT_INSET.y;
    if (RedDotMgr.Ins.attachDot(key, this.node, { showNum: true, x, y, ...noticeParams })) this.notice = key;
  }

  private showEffect(effect: TabRecord['effect']): void {
    if (effect && !this.effect) {
      const node = new Node('effect');
      this.effect = node.addComponent(SpinePlayer);
      this.node.addChild(node);
    }
    if (!this.effect) return;
    this.effect.node.active = effect !== undefined;
    if (!effect) return;
    this.effect.source = effect.path;
    this.effect.play(effect.animation, effect.isLoop);
  }
}
