import { expect, test } from 'vitest';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { openView, troublesOf } from '../../ui/view/testing';
import { PayGoodsModule } from './PayGoodsModule';
import { QrPayPopup } from './QrPayPopup';
import { RechargeEventType } from './RechargeEventType';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

test('the code stays until its own order is paid', () => {
  const popup = openView(QrPayPopup, { qrCode: 'ui/common/qr_code', orderId: 'a' });
  expect(popup.root!.width * popup.root!.scale).toBeCloseTo(0.6 * 720);
  const isOpenAfter = ['b', '', 'a'].map(orderId => {
    PayGoodsModule.Ins.emit(RechargeEventType.OrderPaid, orderId);
    return popup.isOpen;
  });
  expect(isOpenAfter).toEqual([true, true, false]);
  expect(troublesOf('QrPayPopup')).toEqual([]);
});
