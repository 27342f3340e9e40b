import type { FormFields } from '@core/api/form';
import type { Id } from '@core/api/types';
import type { PickedFile } from '@core/platform/pickedFile';
import { object } from '@core/utils/object';
import type { ListItemRecord } from '@/components/lists/CustomizedListItem';
import type { RegistrationType } from '@/vocabulary/appConstants';
import { type Field, getChanges, getEverything, normalize, type Values } from './fields';

/** Whose registrations they are. */
export type Owner = { userId: Id | undefined; unitId: Id | undefined; propertyId: Id; userName: string };
export type Files = { photo?: PickedFile; vaccinationRecord?: PickedFile };

type Shown = {
  /** Two or three texts for its row in the list. */
  row: readonly string[];
  primaryText: string;
  secondaryText: string;
  details: ListItemRecord[];
};

/** A pet, vehicle or visitor, as the screens use it. */
export type Registration = Shown & {
  id: Id;
  image?: string;
  /** The address of the vaccination record. */
  document?: string;
  /** What its form begins with. */
  values: Values;
  /** Sends what was changed, and gives what the service made of it. */
  update: (owner: Owner, values: Values, files: Files) => Promise<Registration>;
  /** Only for one that was refused: asks the property once more. */
  resend?: (owner: Owner) => Promise<Id | undefined>;
};

/** What the screens know of a kind. Its records only its own description knows. */
export type Kind = {
  type: RegistrationType;
  /** Names its tab. */
  plural: string;
  /** Also in place of a missing picture. */
  icon: 'paw' | 'car' | 'person';
  fields: readonly Field[];
  getNewValues: (owner: Owner) => Values;
  list: (owner: Owner) => Promise<Registration[]>;
  get: (owner: Owner, id: Id) => Promise<Registration>;
  /** Gives the id of the new one, when the service tells it. */
  create: (owner: Owner, values: Values, files: Files) => Promise<Id | undefined>;
  remove: (owner: Owner, id: Id) => Promise<unknown>;
  /** What residents tell two of a kind apart by: the same text for the same visitor on the same days. */
  identify: (values: Values) => string;
};

type Change = { body: FormFields } & Files;

type Description<Stored extends object> = Pick<Kind, 'type' | 'plural' | 'icon' | 'fields' | 'remove'> & {
  /** The fields that residents tell them apart by. */
  identifiedBy: readonly string[];
  getId: (stored: Stored) => Id | undefined;
  getImage: (stored: Stored) => string | undefined;
  getDocument?: (stored: Stored) => string | undefined;
  show: (stored: Stored) => Shown;
  /** Those values of the form that aren't the stored fields of their names. */
  getValues: (stored: Partial<Stored>) => Values;
  /** What is sent for values of the form; `stored` when they change a record. */
  toBody?: (values: Values, stored?: Stored) => FormFields;
  /** The field that says whose it is, and what a new one tells the service about that. */
  ownerField: string;
  getOwnership: (owner: Owner) => FormFields;
  /** Of a record that was refused: what asks for it once more. */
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

  /** Only lists and new records are sure to name their id. */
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
