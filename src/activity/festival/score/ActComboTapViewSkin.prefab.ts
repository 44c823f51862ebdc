import { comboTapPage } from './comboTapPage';

export default comboTapPage('ActComboTapViewSkin', {
  title: '元宵合奏',
  landscape: 'ui/bg/bg_winter_lanterns',
  dancer: '1016',
  notes: ['lantern_red', 'bell_blue'],
});
