import type { ChecklistTemplateReply } from '@core/api/types';
import { ownRecord } from '../api/people';
import { ownProperty } from '../api/properties';
import { resident } from '../http/routes';

export const roomRoutes = [
  /** The saved rooms, or those that the property begins with. */
  resident.get(
    '/ResidentCheckListTemplate/property/:property/:user/:unit',
    (call, propertyId, userId): ChecklistTemplateReply => {
      ownProperty(call, propertyId);
      const { checklists, first_rooms, inspected_rooms, room_templates } = call.world.state;
      const { id } = ownRecord(call, userId);
      const saved = inspected_rooms[id];
      if (saved) return { isResidentCheckListTemplateSaved: true, residentCheckListTemplateData: saved };
      return {
        isResidentCheckListTemplateSaved: false,
        checkListTemplateData: room_templates.filter((room) => first_rooms.includes(Number(room.id))),
        residentCheckListInfo: checklists[id]?.id ? { id: checklists[id].id } : undefined,
      };
    },
  ),
];
