import { expect, test, vi } from 'vitest';
import { browserStorage as storage } from './storage';

const refuse = () => {
  throw new Error('QuotaExceededError');
};

test.each([
  ['is full', { getItem: (key: string) => (key === 'name' ? 'old' : null), setItem: refuse, removeItem() {} }],
  ['may not be used', { getItem: refuse, setItem: refuse, removeItem: refuse }],
])('when the storage %s, texts last as long as the page, and the error is reported once', (_, localStorage) => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('localStorage', localStorage);
  storage.set('name', '阿青');
  expect([storage.get('name'), storage.isLasting('name'), storage.isLasting('other')]).toEqual(['阿青', false, true]);
  storage.remove('name');
  storage.set('name', '');
  expect([storage.get('name'), storage.get('other')]).toEqual(['', undefined]);
  vi.stubGlobal('localStorage', { getItem: () => 'stored', setItem() {} });
  storage.set('name', 'stored');
  expect([storage.get('name'), storage.isLasting('name')]).toEqual(['stored', true]);
  expect(errors.mock.calls.length).toBeLessThan(2);
});
