import type { Card, CardKind } from '@core/api/types';
import { addressOf } from '../addresses';

const card = (id: number, data: Card['data'] & { title: string }): Card => ({
  id,
  data: {
    image: addressOf('pages', `/pictures/card/${data.title.replaceAll(' ', '-')}`),
    redirect_url: addressOf('pages', `/offers/${id}`),
    ...data,
  },
});

export const seedMarket = (): { cards: Record<CardKind, Card[]> } => ({
  cards: {
    device: [
      card(1, { title: 'Smart Plug Duo', manufacturer: 'Brightwell', description: 'Two plugs, one app.' }),
      card(2, {
        title: 'Door Lock Touch',
        manufacturer: 'Keystone',
        description: 'A keypad that lights up.',
      }),
      card(3, { title: 'Leak Sensor', manufacturer: 'Brightwell', description: 'Speaks up when pipes do.' }),
    ],
    service: [
      card(4, {
        title: 'Fresh Start Cleaning',
        category: 'Home',
        description: 'A deep clean on your schedule.',
        discount_description: '20% off the first visit',
      }),
      card(5, {
        title: 'Two Movers and a Van',
        category: 'Moving',
        description: 'Careful hands, flat rate.',
        discount_description: '$40 off any move',
      }),
      card(6, {
        title: 'Renters Cover',
        category: 'Insurance',
        description: 'Your things, insured in minutes.',
        discount_description: 'First month free',
      }),
    ],
    groupon: [
      card(7, { title: 'Taqueria Sol', discount_description: 'Dinner for two at half the price' }),
      card(8, { title: 'Riverside Yoga', discount_description: 'Ten classes for $59' }),
      card(9, { title: 'Corner Barber', discount_description: '35% off a cut and shave' }),
    ],
  },
});
