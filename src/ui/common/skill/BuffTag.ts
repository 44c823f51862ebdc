import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import type { LabelOutline } from '../../../engine/components/LabelOutline';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../list/BaseItem';
import type { GameSprite } from '../../widgets/GameSprite';

export enum BuffTagColor {
  Blue = 1,
  Green = 2,
  Red = 3,
  White = 4,
  Orange = 5,
  Purple = 6,
}

const looks: Readonly<Record<number, { picture: string; outline: string }>> = {
  [BuffTagColor.Blue]: { picture: 'blue', outline: '#216baa' },
  [BuffTagColor.Green]: { picture: 'green', outline: '#2d9b78' },
  [BuffTagColor.Red]: { picture: 'red', outline: '#b64142' },
  [BuffTagColor.White]: { picture: 'white', outline: '#656565' },
  [BuffTagColor.Orange]: { picture: 'orange', outline: '#b95311' },
  [BuffTagColor.Purple]: { picture: 'purple', outline: '#712089' },
};

/** The name of an effect on a small coloured plate. */
@RegisterClass('BuffTag')
export class BuffTag extends BaseItem<{ name: string; quality: BuffTagColor }> {
  @field buffBg!: GameSprite;
  @field nameLabel!: Label;
  @field outline!: LabelOutline;

  setData(tag: { name: string; quality: BuffTagColor } | undefined): void {
    this.data = tag;
  }

  override onRefresh(): void {
    const { name, quality } = this.data;
    const look = looks[quality];
    this.nameLabel.string = name;
    if (!look) return;
    this.buffBg.source = ResPath.uiPath(`skill/buff_tag_${look.picture}`);
    this.outline.color = Color.fromHex(look.outline);
  }
}
