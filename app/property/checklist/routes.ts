import type { StackLinks } from '@/navigation/routes';

export type ChecklistParams = {
  ChecklistInstructions: undefined;
  /** `roomName`: the room to open. */
  ListRooms: { roomName?: string } | undefined;
  CheckListSummary: undefined;
  ESignature: undefined;
  ChecklistSuccess: undefined;
  MimoWorkOrder: undefined;
};

export const checklistLinks: StackLinks<ChecklistParams> = {
  initialRouteName: 'ChecklistInstructions',
  screens: {
    ChecklistInstructions: {
      path: '',
      alias: [{ path: 'property/move-in-checklist-instructions', exact: true }], // as the property's other screens
    },
    ListRooms: {},
    CheckListSummary: {},
    ESignature: {},
    ChecklistSuccess: {},
    MimoWorkOrder: {},
  },
};
