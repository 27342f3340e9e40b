import type { PropertyBasicInfo, PropertyItems } from '@core/api/types';
import { keepSame } from '@core/store/keepSame';
import type { PropertyInfoAction, StaffAnswer } from './actions';

declare module '@/store/state' {
  interface RootState {
    propertyInfo: PropertyInfoState;
  }
  interface SliceActions {
    propertyInfo: PropertyInfoAction;
  }
}

export type PropertyInfoState = {
  items: PropertyItems;
  /** `undefined` until it was read. */
  basicInfo?: PropertyBasicInfo;
  staff: StaffAnswer;
};

const initialState: PropertyInfoState = { items: {}, staff: {} };

function save(state: PropertyInfoState, action: PropertyInfoAction): PropertyInfoState {
  switch (action.type) {
    case 'FETCH_PROPERTY_ITEMS_SUCCESS':
      return { ...state, items: action.payload };
    case 'FETCH_PROPERTY_BASIC_INFO_SUCCESS':
      return { ...state, basicInfo: action.payload };
    case 'FETCH_PROPERTY_STAFF_SUCCESS':
      return { ...state, staff: action.payload };
    default:
      return state;
  }
}

/** Keeps unchanged objects, since the data are read again with every fetch of the unit. */
export const propertyInfoReducer = (state = initialState, action: PropertyInfoAction) =>
  keepSame(state, save(state, action));
