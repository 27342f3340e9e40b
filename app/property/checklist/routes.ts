import type { StackLinks } from '@/navigation/routes';

export type ChecklistParams = {
  ChecklistInstructions: undefined;
  ListRooms: undefined;
  CheckListSummary: undefined;
  ESignature: undefined;
  ChecklistSuccess: undefined;
  MimoWorkOrder: undefined;
};

export const checklistLinks: StackLinks<ChecklistParams> = {
  initialRouteName: 'ChecklistInstructions',
  screens: {
    ChecklistInstructions: '',
    ListRooms: {},
    CheckListSummary: {},
    ESignature: {},
    ChecklistSuccess: {},
    MimoWorkOrder: {},
  },
};
