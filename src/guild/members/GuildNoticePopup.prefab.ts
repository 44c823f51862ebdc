import { button } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';
import { NO_NOTICE } from '../guildTexts';

export default popupFrame(
  'GuildNoticePopup',
  '修改公告',
  [600, 440],
  inputBox('noticeEdt', { at: [0, 36], size: [520, 200] }, { placeholder: NO_NOTICE, multiline: true }),
  button('confirmBtn', '确 认', { at: [0, -146], color: 'green' }),
);
