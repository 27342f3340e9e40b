import type { FormFields } from '@core/api/form';
import type { Id } from '@core/api/types';
import type { PickedFile } from '@core/platform/pickedFile';
import { object } from '@core/utils/object';
import type { ListItemRecord } from '@/components/lists/CustomizedListItem';
import type { RegistrationType } from '@/vocabulary/appConstants';
import { type Field, getChanges, getEverything, normalize, type Values } from './fields';

/** The resident, with all ids that requests need. */
export type Owner = { userId: Id | undefined; unitId: Id | undefined; propertyId: Id; userName: string };
export type Files = { photo?: PickedFile; vaccinationRecord?: PickedFile };

type Shown = {
  /** Two or three texts for the row in the list. */
  row: readonly string[];
  primaryText: string;
  secondaryText: string;
  details: ListItemRecord[];
};

/** A pet, vehicle or visitor in the form that all screens share. */
export type Registration = Shown & {
  id: Id;
  image?: string;
  /** The address of the vaccination record. */
  document?: string;
  /** The initial values of the edit form. */
  values: Values;
  /** Sends only the changed values, and returns the record from the service's answer. */
  update: (owner: Owner, values: Values, files: Files) => Promise<Registration>;
  /** Submits a rejected registration again. Absent for all others. */
  resend?: (owner: Owner) => Promise<Id | undefined>;
};

/** What screens need to know of pets, vehicles or visitors. The service's record types stay inside `createKind`. */
export type Kind = {
  type: RegistrationType;
  /** The title of the tab. */
  plural: string;
  /** Also replaces a missing picture. */
  icon: 'paw' | 'car' | 'person';
  fields: readonly Field[];
  getNewValues: (owner: Owner) => Values;
  list: (owner: Owner) => Promise<Registration[]>;
  get: (owner: Owner, id: Id) => Promise<Registration>;
  /** Returns the new id, if the service provides one. */
  create: (owner: Owner, values: Values, files: Files) => Promise<Id | undefined>;
  remove: (owner: Owner, id: Id) => Promise<unknown>;
  /** Returns the same text for two registrations of the same thing, such as one visitor on the same days. */
  identify: (values: Values) => string;
};

type Change = { body: FormFields } & Files;

type Description<Stored extends object> = Pick<Kind, 'type' | 'plural' | 'icon' | 'fields' | 'remove'> & {
  /** The fields that `identify` compares. */
  identifiedBy: readonly string[];
  getId: (stored: Stored) => Id | undefined;
  getImage: (stored: Stored) => string | undefined;
  getDocument?: (stored: Stored) => string | undefined;
  show: (stored: Stored) => Shown;
  /** The form values that can't be read from the stored field of the same name. */
  getValues: (stored: Partial<Stored>) => Values;
  /** Turns form values into the request's fields. `stored` is given for an update. */
  toBody?: (values: Values, stored?: Stored) => FormFields;
  /** The read-only field with the owner's name, and the owner's fields in a create request. */
  ownerField: string;
  getOwnership: (owner: Owner) => FormFields;
  /** The request's fields to submit a rejected record again. */
  getResendBody?: (stored: Stored) => FormFields | undefined;

  list: (owner: Owner) => Promise<Stored[]>;
  get: (owner: Owner, id: Id) => Promise<Stored>;
  create: (owner: Owner, change: Change) => Promise<Stored>;
  update: (owner: Owner, id: Id, change: Change) => Promise<Stored>;
};

const toValue = ({ kind }: Field, stored: unknown) =>
  kind === 'choices' ? (Array.isArray(stored) ? stored.map(String) : []) : String(stored ?? '');

export function createKind<Stored extends object>(kind: Description<Stored>): Kind {
  const { type, plural, icon, fields, remove, identifiedBy, toBody = (values) => values } = kind;

  function getValues(stored: Partial<Stored>): Values {
    const known = new Map<string, unknown>(Object.entries(stored));
    const values = fields.map((field) => [field.name, toValue(field, known.get(field.name))]);
    return { ...Object.fromEntries(values), ...kind.getValues(stored) };
  }

  /** The id is passed in: answers to a single read or an update may lack it. */
  function read(stored: Stored, id: Id): Registration {
    const values = getValues(stored);
    const registration: Registration = {
      ...kind.show(stored),
      id,
      image: kind.getImage(stored) || undefined,
      document: kind.getDocument?.(stored),
      values,
      async update(owner, changed, files) {
        const changes = getChanges(fields, values, changed);
        if (object.isEmpty(changes) && !files.photo && !files.vaccinationRecord) return registration;
        return read(await kind.update(owner, id, { body: toBody(changes, stored), ...files }), id);
      },
    };
    const body = kind.getResendBody?.(stored);
    if (body) registration.resend = async (owner) => kind.getId(await kind.create(owner, { body }));
    return registration;
  }
  const readAll = (all: Stored[]) =>
    all.flatMap((stored) => {
      const id = kind.getId(stored);
      return id === undefined ? [] : [read(stored, id)];
    });

  return {
    type,
    plural,
    icon,
    fields,
    remove,
    identify: (values) =>
      fields
        .filter(({ name }) => identifiedBy.includes(name))
        .map((field) => normalize(field, values).trim().replace(/\s+/g, ' ').toLowerCase())
        .join(' '),
    getNewValues: ({ userName }) => ({ ...getValues({}), [kind.ownerField]: userName }),
    list: async (owner) => readAll(await kind.list(owner)),
    get: async (owner, id) => read(await kind.get(owner, id), id),
    async create(owner, values, files) {
      const body = { ...toBody(getEverything(fields, values)), ...kind.getOwnership(owner) };
      return kind.getId(await kind.create(owner, { body: object.removeFalsyValues(body), ...files }));
    },
  };
}
