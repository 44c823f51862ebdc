/*
 * Lays out the question dialog with two answer buttons, whose captions stay empty until the popup
 * fills them.
 */
import { dialogFrame, dialogText } from '../../../ui/common/dialog/dialogFrame';
import { button } from '../../../ui/prefabs/buttons';

const answer = (name: string) => button(name, '', { size: [420, 76], fontSize: 26 });

export default dialogFrame(
  'ChapterChoosePopup',
  '事 件',
  600,
  dialogText('question'),
  answer('choose1'),
  answer('choose2'),
);
