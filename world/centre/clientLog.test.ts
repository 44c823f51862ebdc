import { expect, test } from 'vitest';
import { startWorld } from '../main';

test('the steps of a payment become one record, and what is no record is refused', async () => {
  const world = await startWorld();
  const post = async (path: string, body: string) =>
    (await fetch(`${world.url}/pkp/all${path}`, { method: 'POST', body })).status;
  const statuses = [
    await post('', '{"only":"u_1","table":"startup"}'),
    await post('/pay', '{"only":"r_o1","orderId":"o1","payTime":""}'),
    await post('/pay', '{"only":"r_o1","payTime":"12:00"}'),
    await post('/first', 'only'),
    await post('/first', 'null'),
  ];
  expect(statuses).toEqual([200, 200, 200, 400, 400]);
  expect(await (await fetch(`${world.url}/pkp/all`)).json()).toEqual([
    { only: 'u_1', table: 'startup' },
    { only: 'r_o1', orderId: 'o1', payTime: '12:00' },
  ]);
  await world.close();
});
