/*
 * Lays out the conversion dialog: a text, the source and target icons with an arrow between them,
 * a stepper for the amount, what the player owns of the price, and the paying button.
 * HeroItemUsePopup looks these nodes up by name.
 */
import { node } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { dialogFrame, dialogText } from '../../ui/common/dialog/dialogFrame';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { numStepper } from '../../ui/common/stepper/stepperPrefab';
import { costButton } from '../../ui/prefabs/buttons';
import { picture } from '../../ui/prefabs/pictures';

/**
 * Shared by both icons, so that they look and react alike.
 */
const icon = { touchEnabled: true, showName: true } as const;

export default dialogFrame(
  'HeroItemUsePopup',
  '碎片转换',
  600,
  dialogText('tipsLb'),
  node(
    'exchange',
    { size: [0, 140] },
    itemIcon('source', { at: [-130, 15] }, icon, 'ui/common/shade'),
    node('arrow', { at: [0, 15] }, picture('ui/common/arrow_right')),
    itemIcon('target', { at: [130, 15] }, icon, 'ui/common/shade'),
  ),
  numStepper('stepper'),
  costList('owned'),
  costButton('convertBtn', '转换', { size: [240, 96], fontSize: 28 }),
);
