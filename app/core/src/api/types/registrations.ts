import type { Id } from './common';

/** Key to label, in the order in which they are offered. */
export type Choices = Record<string, string>;

type YesOrNo = 'true' | 'false';
export type PetStatus = 'approved' | 'pending' | 'rejected';

export type PetRegistration = {
  id?: Id;
  photo_url?: string;
  name?: string;
  unit_id?: Id;
  resident_first_name?: string;
  resident_last_name?: string;
  resident_user_id?: Id;
  status?: PetStatus;
  type?: string;
  birthday?: string;
  breed?: string;
  color?: string[];
  weight?: number;
  size?: string;
  last_vaccination_date?: string;
  /** Years. */
  last_vaccination_length?: number;
  vaccination_record_url?: string;
  housebroken?: YesOrNo;
  therapy?: YesOrNo;
};

export type VehicleRegistration = {
  id?: Id;
  photos?: Record<string, string> | string[];
  resident_user_id?: Id;
  resident_first_name?: string;
  resident_last_name?: string;
  property_id?: Id;
  unit_id?: Id;
  plate_number?: string;
  permit_number?: string;
  type?: string;
  model?: string;
  owner?: string;
  year?: number;
  state?: string;
  make?: string;
  color?: string;
};

export type VisitorRegistration = {
  visitor_id?: Id;
  details?: { description?: string; photo?: string };
  visitor_phone?: string;
  visitor_first_name?: string;
  visitor_last_name?: string;
  resident_user_id?: Id;
  resident_first_name?: string;
  resident_last_name?: string;
  property_id?: Id;
  unit_id?: Id;
  start_date?: string;
  end_date?: string;
};
