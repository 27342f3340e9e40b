import type { PickedFile } from '@core/platform/pickedFile';
import { addressesUnder } from './address';
import { rest } from './configuration';
import { createForm } from './form';
import { get, getWithHeaders, post, send } from './http';
import { required, number, record } from './schema';
import { Id, NewWorkOrder, WorkOrder, WorkOrderOptions } from './types';

type UnitId = Id | undefined;
/** The property's own work-order service: `work_order_api_url` of the mobile settings. */
type Service = string | undefined;

const at = (service: Service) =>
  addressesUnder(() => {
    if (!service) throw new Error('The property has no work-order service');
    return service;
  });

export const workOrders = {
  getWorkOrderHistory: (service: Service, unitId: UnitId) =>
    getWithHeaders(WorkOrder, at(service)`/units/${unitId}/work_order`),
  getWorkOrderCount: (service: Service, unitId: UnitId) =>
    get(record({ count: number }), at(service)`/units/${unitId}/work_order_count`),
  getWorkOrderOptions: (service: Service, unitId: UnitId) =>
    get(WorkOrderOptions, at(service)`/units/${unitId}/work_order/options`),
  submitWorkOrder: (service: Service, unitId: UnitId, { userId, message, options }: NewWorkOrder) =>
    post(record({ id: required(Id) }), at(service)`/units/${unitId}/work_order`, {
      message,
      user_id: userId,
      pms_options: options,
    }),
  addFileToWorkOrder: (service: Service, unitId: UnitId, workOrderId: Id | undefined, photo: PickedFile) =>
    send(
      'POST',
      at(service)`/units/${unitId}/work_order/${workOrderId}/upload`,
      createForm({}, { file: { ...photo, name: 'image' } }),
    ),

  /** For the work order that follows an inspection. */
  getWorkOrderQuestions: (unitId: UnitId) =>
    get(WorkOrderOptions, rest`/v2/units/${unitId}/work_order/options`),
};
