/*
 * Lays out the window in which a player binds a phone: rewards on top, then the fields for phone,
 * code and name, and the button that submits them. PhoneBindPopup finds its parts by the names
 * given here.
 */
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { inputBox } from '../../ui/prefabs/inputBox';
import { text } from '../../ui/prefabs/texts';

const WIDTH = 500;

/**
 * A narrower field moves left so that its left edge stays in line: for a width of 300, x is (300 -
 * 500) / 2 = -100.
 */
const field = (name: string, placeholder: string, y: number, maxLength: number, width = WIDTH) =>
  inputBox(
    name,
    { at: [(width - WIDTH) / 2, y], size: [width, 68] },
    { placeholder, maxLength },
    { horizontalAlign: 'left' },
  );

export default popupFrame(
  'PhoneBindPopup',
  '绑定手机',
  [600, 700],
  panel(
    'gift',
    { at: [0, 194], size: [WIDTH, 184] },
    text('giftTitle', '首次绑定可获得', { at: [0, 64], fontSize: 24, color: GOLD }),
    itemGrid('rewards', { at: [0, -18] }),
  ),
  field('et_phone', '请输入手机号', 44, 16),
  field('et_code', '请输入验证码', -40, 8, 300),
  button('sendBtn', '获取验证码', { at: [158, -40], size: [184, 66], color: 'blue', fontSize: 26 }),
  field('et_name', '请输入姓名', -124, 16),
  button('bindBtn', '立即绑定', { at: [0, -246], size: [260, 80], color: 'green' }),
);
