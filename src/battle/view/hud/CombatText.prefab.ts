import { BitmapFont } from '../../../engine/assets/Font';
import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { Label } from '../../../engine/components/Label';
import { Sprite } from '../../../engine/components/Sprite';
import { asset, comp, node, ref } from '../../../engine/prefab';
import { row } from '../../../ui/prefabs/layouts';
import { RisingText } from './RisingText';

const letters = (name: string) =>
  node(name, comp(Label, { font: asset(BitmapFont, 'fonts/battle_text'), fontSize: 36, lineHeight: 44 }));

/** In the order of `TextPicture`. */
const pictures = ['strike', 'cure', 'poison', 'fire', 'bleed'].map(name =>
  asset(SpriteFrame, `battle/ui/fight_sign_${name}`),
);

export default node(
  'CombatText',
  row(2),
  comp(RisingText, {
    word: ref('word', Label),
    amount: ref('amount', Label),
    picture: ref('picture', Sprite),
    pictures,
  }),
  node('picture', { size: [40, 40] }, comp(Sprite, { sizeMode: 'custom' })),
  letters('word'),
  letters('amount'),
);
