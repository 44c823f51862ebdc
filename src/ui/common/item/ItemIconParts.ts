import { BaseComponent } from '../../../core/base/BaseComponent';
import { NodePoolMgr } from '../../../core/pool/NodePoolMgr';
import { NodePoolType } from '../../../core/pool/NodePoolType';
import { NodeFinder } from '../../../core/res/NodeFinder';
import { ResMgr } from '../../../core/res/ResMgr';
import { NumFormat } from '../../../core/text/NumFormat';
import { RomanNumeral } from '../../../data/GameConst';
import type { Prefab } from '../../../engine/assets/Prefab';
import type { Component } from '../../../engine/Component';
import { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import type { AnyClass } from '../../../engine/registry';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { ItemDisplayConfig, type StarData } from '../../../net/entity/ItemDisplayConfig';
import { GameSprite } from '../../widgets/GameSprite';
import { RollNumberLabel } from '../../widgets/RollNumberLabel';
import { SpinePlayer } from '../../widgets/SpinePlayer';
import { StarBar } from './StarBar';

const AltarMark = 'shuzhi/feature/altar';
/** The stars take the place of the amount, which moves so far up. */
const ABOVE_STARS = 24;
const StarScale = 0.5;
const Nothing = new ItemDisplayConfig();

/**
 * What an item icon consists of. Every part is optional; one that the prefab doesn't name is the node of the same name.
 */
export abstract class ItemIconParts extends BaseComponent {
  @field icon?: GameSprite;
  @field effect?: SpinePlayer;
  @field frame?: GameSprite;
  /** Over the first one. */
  @field frame2?: GameSprite;
  @field starPic?: GameSprite;
  @field corner?: GameSprite;
  @field altarMark?: GameSprite;
  @field num?: Label;
  @field level?: RollNumberLabel;
  /** Its node may stand on a plate, see `nameBg`. */
  @field nameLabel?: Label;
  @field runeLevel?: Label;
  @field plusLabel?: Label;
  @field plusBg?: Node;
  /** Holds the row of stars, which is made when it is needed. */
  @field starParent?: Node;
  @field starPrefab?: Prefab;
  private _star?: StarBar;
  /** As the prefab has it. */
  private numY?: number;

  /** The picture behind the name. */
  set nameBg(path: string) {
    showPicture(this.nameLabel?.node.parent?.getComponent(GameSprite), path);
  }

  override onLoad(): void {
    super.onLoad();
    this.findParts();
    ResMgr.resInstance.addRefs(this.starPrefab);
  }

  override onDestroy(): void {
    ResMgr.resInstance.decRefs(this.starPrefab);
    super.onDestroy();
  }

  protected findParts(): void {
    this.icon ??= this.part('icon', GameSprite);
    this.effect ??= this.part('effect', SpinePlayer);
    this.frame ??= this.part('frame', GameSprite);
    this.frame2 ??= this.part('frame2', GameSprite);
    this.starPic ??= this.part('starPic', GameSprite);
    this.corner ??= this.part('corner', GameSprite);
    this.altarMark ??= this.part('altarMark', GameSprite);
    this.num ??= this.part('num', Label);
    this.level ??= this.part('level', RollNumberLabel);
    this.nameLabel ??= this.part('nameLabel', Label);
    this.runeLevel ??= this.part('runeLevel', Label);
    this.plusLabel ??= this.part('plusLabel', Label);
    this.plusBg ??= NodeFinder.getNode(this.node, 'plusBg');
    this.starParent ??= NodeFinder.getNode(this.node, 'starParent');
  }

  protected draw(config = Nothing): void {
    showPicture(this.icon, config.icon);
    this.icon?.node.setScale(config.iconScale);
    if (this.effect) {
      this.effect.source = config.spine;
      if (config.spine) this.effect.play(config.spineAnim, true);
    }
    showPicture(this.frame, config.frame);
    showPicture(this.frame2, config.frame2);
    showPicture(this.starPic, config.starPic);
    showPicture(this.corner, config.corner);
    showPicture(this.altarMark, config.isAltar ? AltarMark : '');

    const { num, level, name, gradeIndex, plusLevel } = config;
    showText(this.num, num ? NumFormat.formatNum(num, num > 0 ? 'x' : '') : '');
    if (this.num) {
      this.numY ??= this.num.node.y;
      this.num.node.y = this.numY + (config.starData?.starLevel ? ABOVE_STARS : 0);
    }
    showText(this.runeLevel, RomanNumeral[gradeIndex]);
    showText(this.plusLabel, plusLevel < 0 ? '' : `+${plusLevel}`);
    if (this.plusBg) this.plusBg.active = plusLevel >= 0;
    showText(this.nameLabel, name);
    if (name && this.nameLabel) this.nameLabel.node.color = config.nameColor;
    if (this.level) {
      this.level.node.active = level >= 0;
      if (level >= 0) this.level.value = level;
      this.level.node.color = config.levelColor;
      this.level.node.position = config.levelPos;
    }
    this.drawStars(config.starData);
  }

  private drawStars(data: StarData | undefined): void {
    if (!data) {
      NodePoolMgr.Ins.put(NodePoolType.IconStars, this._star?.node);
      this._star = undefined;
      return;
    }
    this._star ??= this.addStars();
    if (!this._star) return;
    this._star.data = data;
    this._star.setGap(data.gap ?? EntityConfigUtil.starGap(data.starLevel));
  }

  private addStars(): StarBar | undefined {
    const node = NodePoolMgr.Ins.get(NodePoolType.IconStars) ?? (this.starPrefab && instantiate(this.starPrefab));
    if (!node) return undefined;
    node.isGenerated = true;
    node.anchorX = 0.5;
    node.setPosition(0, 0);
    node.setScale(StarScale);
    (this.starParent ?? this.node).addChild(node);
    return node.getComponent(StarBar);
  }

  private part<C extends Component>(name: string, cls: AnyClass<C>): C | undefined {
    for (const child of this.node.children) {
      const found = NodeFinder.getNode(child, name)?.getComponent(cls);
      if (found) return found;
    }
    return undefined;
  }
}

/** An empty one goes at once: the icon may come from a pool. */
function showPicture(sprite: GameSprite | undefined, path: string): void {
  if (!sprite) return;
  if (path) sprite.source = path;
  else sprite.clear();
}

function showText(label: Label | undefined, text = ''): void {
  if (!label) return;
  label.node.active = text !== '';
  label.string = text;
}
