import { date, either, type Infer, listOf, mapOf, number, record, text, textOf } from '../schema';
import { Id } from './common';

/** The label of each choice by its key, in the order in which they are offered. */
export const Choices = mapOf(text);
export type Choices = Infer<typeof Choices>;

type YesOrNo = 'true' | 'false';

export type PetStatus = 'approved' | 'pending' | 'rejected';

export const PetRegistration = record({
  id: Id,
  photo_url: text,
  name: text,
  unit_id: Id,
  resident_first_name: text,
  resident_last_name: text,
  resident_user_id: Id,
  status: textOf<PetStatus>(),
  type: text,
  birthday: date,
  breed: text,
  color: listOf(text),
  weight: number,
  size: text,
  last_vaccination_date: date,
  /** Years. */
  last_vaccination_length: number,
  vaccination_record_url: text,
  housebroken: textOf<YesOrNo>(),
  therapy: textOf<YesOrNo>(),
});
export type PetRegistration = Infer<typeof PetRegistration>;

export const VehicleRegistration = record({
  id: Id,
  photos: either(mapOf(text), listOf(text)),
  resident_user_id: Id,
  resident_first_name: text,
  resident_last_name: text,
  property_id: Id,
  unit_id: Id,
  plate_number: text,
  permit_number: text,
  type: text,
  model: text,
  owner: text,
  year: number,
  state: text,
  make: text,
  color: text,
});
export type VehicleRegistration = Infer<typeof VehicleRegistration>;

export const VisitorRegistration = record({
  visitor_id: Id,
  details: record({ description: text, photo: text }),
  visitor_phone: text,
  visitor_first_name: text,
  visitor_last_name: text,
  resident_user_id: Id,
  resident_first_name: text,
  resident_last_name: text,
  property_id: Id,
  unit_id: Id,
  start_date: date,
  end_date: date,
});
export type VisitorRegistration = Infer<typeof VisitorRegistration>;
