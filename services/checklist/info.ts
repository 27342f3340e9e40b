import { ownProperty } from '../api/properties';
import { ownRecord } from '../api/people';
import { resident } from '../http/routes';

export const checklistRoutes = [
  /** Creates a checklist only with `checkAndSave=true`. Until then it has no id. */
  resident.get('/ResidentCheckList/:property/:user/:unit', (call, propertyId, userId) => {
    ownProperty(call, propertyId);
    const { checklists } = call.world.state;
    const user = ownRecord(call, userId);
    const found = checklists[user.id] ?? { id: null, checklistStatus: 'Not Started' as const };
    if (found.id || call.query.get('checkAndSave') !== 'true') return found;
    return (checklists[user.id] = { ...found, id: 7000 + user.id });
  }),

  resident.get('/ChecklistSettings/property/:property', (call, propertyId) => {
    ownProperty(call, propertyId);
    return call.world.state.checklist_settings[propertyId];
  }),
];
