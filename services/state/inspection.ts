import type { CategoryTemplate, ChecklistCategory, SavedChecklistRoom } from '@core/api/types';

type Kind = ChecklistCategory & { items: Record<string, string> };

const walls = { 'Walls and ceiling': 'Paint, cracks, nail holes' };
const floor = { Floor: 'Scratches and stains' };
const windows = { Windows: 'Open, close and lock' };
const lights = { 'Lights and switches': 'Every bulb works' };
const outlets = { Outlets: 'Firm, with their covers' };
const detector = { 'Smoke detector': 'Beeps when you press it' };

const kinds: readonly Kind[] = [
  {
    id: 1,
    category: 'Entry',
    infoBlurb: 'Front door and hallway',
    items: {
      'Front door': 'Closes by itself',
      'Lock and keys': 'Every key turns',
      ...walls,
      ...floor,
      ...lights,
      ...outlets,
      'Coat closet': 'Rod and shelves',
      ...detector,
    },
  },
  {
    id: 2,
    category: 'Living Room',
    infoBlurb: 'Also a den or a dining room',
    items: {
      ...walls,
      ...floor,
      ...windows,
      'Blinds and curtains': 'Go up, come down, and hold',
      ...lights,
      ...outlets,
      'Heating and cooling': 'Warm and cool air',
      ...detector,
    },
  },
  {
    id: 3,
    category: 'Kitchen',
    infoBlurb: 'With all that is built in',
    items: {
      'Cabinets and drawers': 'Inside too',
      Countertops: 'Burns, cuts and loose edges',
      'Sink and faucet': 'Hot water, no drips',
      Refrigerator: 'Cold, with all shelves',
      'Stove and oven': 'Every burner lights',
      Dishwasher: 'Run it once',
      ...floor,
      ...outlets,
    },
  },
  {
    id: 4,
    category: 'Bedroom',
    infoBlurb: 'Any room to sleep in',
    items: {
      Door: 'Closes and latches',
      ...walls,
      ...floor,
      ...windows,
      Closet: 'Rod and shelves',
      ...lights,
      ...outlets,
      ...detector,
    },
  },
  {
    id: 5,
    category: 'Bathroom',
    infoBlurb: 'Full or half',
    items: {
      Toilet: 'Flushes and stops',
      'Sink and faucet': 'Hot water, no drips',
      'Tub and shower': 'Caulk, tiles and drain',
      'Mirror and cabinet': 'Chips and rust',
      'Exhaust fan': 'Holds a sheet of paper',
      ...walls,
      ...floor,
      ...lights,
    },
  },
  {
    id: 6,
    category: 'Laundry',
    infoBlurb: 'Machines, or a place for them',
    items: {
      Washer: 'Fills, turns and drains',
      Dryer: 'Heats, free of lint',
      'Water connections': 'Dry after a first wash',
      ...walls,
      ...floor,
      ...lights,
      ...outlets,
      Shelves: 'Firm in the wall',
    },
  },
  {
    id: 7,
    category: 'Balcony',
    infoBlurb: 'Or a patio',
    items: {
      Door: 'Slides, closes and locks',
      Railing: 'Holds when you lean on it',
      ...floor,
      ...walls,
      ...lights,
      ...outlets,
      Drain: 'Free of leaves',
      Storage: 'Dry inside',
    },
  },
  {
    id: 8,
    category: 'Garage',
    infoBlurb: 'Parking space included',
    items: {
      'Garage door': 'Stops for an obstacle',
      'Remote control': 'Both of them',
      ...floor,
      ...walls,
      ...lights,
      ...outlets,
      'Door to the home': 'Closes by itself',
      Shelves: 'Firm in the wall',
    },
  },
  // The real service has this spelling mistake too.
  { id: 9, category: 'Miscellieneous', infoBlurb: 'Anything else', items: { Mailbox: 'Its key turns' } },
];

const categories = (): ChecklistCategory[] =>
  kinds.map(({ id, category, infoBlurb }) => ({ id, category, infoBlurb }));

const templates = (): CategoryTemplate[] =>
  kinds.map(({ id, category, items }) => ({
    id,
    category,
    next_level: Object.entries(items).map(([name, description], index) => ({
      id: 100 * Number(id) + index,
      name,
      description,
    })),
  }));

/** What the inspection of a home consists of, and the rooms that residents saved, by user id. */
export const seedInspections = () => ({
  room_categories: categories(),
  room_templates: templates(),
  /** The kinds of the rooms that every home begins with. */
  first_rooms: [1, 2, 3, 4, 5, 6, 7, 8],
  inspected_rooms: {} as Record<string, SavedChecklistRoom[]>,
});
