import { button } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from './inputBox';
import { NO_NOTICE } from './noNotice';

const notice = inputBox('noticeEdt', [520, 200], { placeholder: NO_NOTICE, multiline: true });

export default popupFrame(
  'GuildNoticePopup',
  '修改公告',
  [600, 440],
  { ...notice, at: [0, 36] },
  button('confirmBtn', '确 认', { at: [0, -146], color: 'green' }),
);
