import { DateTime } from 'luxon';
import type { PmsOption, WorkOrder } from '@core/api/types';
import type { WorkOrderStatus } from '@/vocabulary/appConstants';
import { fullName, ownUnit } from '../api/people';
import { isRecord, textOf } from '../http/body';
import { Refusal } from '../http/reply';
import { resident, type UserCall } from '../http/routes';
import { keepPicture } from '../uploads';

const closed: WorkOrderStatus = 'closed';

function ordersOf(call: UserCall, unitId: string) {
  const { work_orders } = call.world.state;
  return (work_orders[ownUnit(call, unitId).id] ??= []);
}

const readAnswers = (given: unknown): PmsOption[] =>
  Array.isArray(given)
    ? given.filter(isRecord).map(({ name, id }) => ({ name: textOf(name), id: textOf(id) }))
    : [];

const questions = resident.get('/units/:unit/work_order/options', (call, unitId) => {
  ownUnit(call, unitId);
  return call.world.state.work_order_options;
});

export const workOrderRoutes = [
  questions,

  resident.get('/units/:unit/work_order', (call, unitId) =>
    ordersOf(call, unitId).map(({ id, answers, photos, ...order }): WorkOrder => order),
  ),

  resident.get('/units/:unit/work_order_count', (call, unitId) => ({
    count: ordersOf(call, unitId).filter(({ calculated_status }) => calculated_status !== closed).length,
  })),

  resident.post('/units/:unit/work_order', (call, unitId) => {
    const message = textOf(call.body.message);
    if (!message) throw new Refusal(422, 'Please say what is wrong.', 'blank');
    const orders = ordersOf(call, unitId);
    const everyOrder = Object.values(call.world.state.work_orders).flat();
    const order = {
      id: Math.max(0, ...everyOrder.map(({ id }) => id)) + 1,
      reported_date: DateTime.utc().toISO(),
      reported_by: fullName(call.user),
      message,
      answers: readAnswers(call.body.pms_options),
      photos: [],
    };
    orders.unshift(order);
    return { id: order.id };
  }),

  resident.post('/units/:unit/work_order/:id/upload', (call, unitId, id) => {
    const order = ordersOf(call, unitId).find((one) => String(one.id) === id);
    if (!order) throw new Refusal(404, 'There is no such work order.', 'not_found');
    order.photos.push(keepPicture(call.world, call.files[0]));
    return {};
  }),
];

/** The same questions for the work order that follows an inspection. */
export const followUpRoutes = [{ ...questions, segments: ['v2', ...questions.segments] }];
