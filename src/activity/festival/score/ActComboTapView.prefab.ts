import { comboTapPage } from './comboTapPage';

export default comboTapPage('ActComboTapView', {
  title: '月下合奏',
  landscape: 'ui/bg/bg_moon_garden',
  dancer: '1023',
  notes: ['moon_cake_red', 'rabbit_blue'],
});
