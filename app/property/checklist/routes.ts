import type { StackLinks } from '@/navigation/routes';

export type ChecklistParams = {
  ChecklistInstructions: undefined;
  /** `roomName`: opens this room and closes the others. */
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
      alias: [{ path: 'property/move-in-checklist-instructions', exact: true }], // like the addresses of other property screens
    },
    ListRooms: {},
    CheckListSummary: {},
    ESignature: {},
    ChecklistSuccess: {},
    MimoWorkOrder: {},
  },
};
