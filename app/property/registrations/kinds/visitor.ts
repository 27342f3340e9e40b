import { api } from '@core/api';
import type { VisitorRegistration } from '@core/api/types';
import { formatter } from '@core/utils/formatter';
import { misc } from '@core/utils/misc';
import { customizedListItemTypes } from '@/components/lists/CustomizedListItem';
import { registrationTypes } from '@/vocabulary/appConstants';
import { createKind } from './createKind';
import { getDate } from './getDate';

const join = (...names: (string | undefined)[]) => names.filter(Boolean).join(' ');

/** The first word becomes the first name, the rest the last name. */
function split<Who extends 'visitor' | 'resident'>(who: Who, name: unknown) {
  const [first, ...others] = String(name).trim().split(' ');
  return { [`${who}_first_name`]: first, [`${who}_last_name`]: others.join(' ') };
}

const getResident = (visitor: VisitorRegistration) =>
  formatter.formatName(visitor.resident_first_name, visitor.resident_last_name);

export const visitor = createKind<VisitorRegistration>({
  type: registrationTypes.VISITOR,
  plural: 'visitors',
  icon: 'person',
  fields: [
    { name: 'name', label: 'Visitor Name', kind: 'text' },
    { name: 'visiting', label: 'Visiting', kind: 'fixed' },
    { name: 'start_date', label: 'Start Date', kind: 'date' },
    { name: 'end_date', label: 'End Date', kind: 'date' },
    { name: 'visitor_phone', label: 'Phone', kind: 'phone' },
    { name: 'description', label: 'Visitor Details', kind: 'text', isLong: true },
  ],
  identifiedBy: ['name', 'start_date', 'end_date'],
  getId: ({ visitor_id }) => visitor_id,
  getImage: ({ details }) => details?.photo,

  show(stored) {
    const name = formatter.formatName(stored.visitor_first_name, stored.visitor_last_name);
    const days = [stored.start_date, stored.end_date].filter(Boolean).map(getDate).join(' - ');
    const description = stored.details?.description;
    return {
      row: [name, days],
      primaryText: name,
      secondaryText: days,
      details: [
        { text: 'Visiting', value: getResident(stored) },
        { text: 'Phone', value: misc.formatPhoneNumber(stored.visitor_phone) },
        ...(description
          ? [{ type: customizedListItemTypes.MULTI_LINE, header: 'Visitor Details', description }]
          : []),
      ],
    };
  },

  getValues: (stored) => ({
    name: join(stored.visitor_first_name, stored.visitor_last_name),
    visiting: getResident(stored),
    visitor_phone: misc.removeCountryCode(stored.visitor_phone) ?? '',
    description: stored.details?.description ?? '',
  }),
  toBody: ({ name, description, ...values }, stored) => ({
    ...values,
    ...(name !== undefined && split('visitor', name)),
    ...(description !== undefined && { details: { ...stored?.details, description } }),
  }),
  ownerField: 'visiting',
  getOwnership: ({ userId, unitId, propertyId, userName }) => ({
    ...split('resident', userName),
    resident_user_id: userId,
    unit_id: unitId,
    property_id: propertyId,
  }),

  list: ({ userId }) => api.getVisitorRegistrationDetails('users', userId),
  get: (_, id) => api.getVisitor(id),
  create: (_, { body, photo }) => api.createVisitor(body, photo),
  update: (_, visitorId, { body, photo }) => api.updateVisitor({ visitorId, body, photo }),
  remove: (_, visitorId) => api.deleteVisitor(visitorId),
});
