import { Refusal, Reply } from '../http/reply';
import { anyone, type Call } from '../http/routes';
import { lookUp } from '../state/records';
import { article, page } from './html';
import { pdf } from './pdf';
import { picture } from './pictures';

const articles: Record<string, [title: string, ...paragraphs: string[]]> = {
  '/': ['Tolva', 'Rent, repairs and neighbours in one place.'],
  '/terms': [
    'Terms and Conditions',
    'These terms say what you may expect of the Tolva app and what it expects of you.',
    'Keep your sign-in to yourself. Whoever has it can open your doors.',
    'Payments go to your property. Fees are shown before you confirm.',
    'You may close your account at any time in your profile.',
  ],
  '/terms/credit-reporting': [
    'Credit Reporting Terms',
    'By opting in you agree that your rent payments are reported to credit bureaus.',
    'You may opt out at any time.',
  ],
  '/terms/move-in': [
    'Move-in Checklist Terms',
    'What you report within seven days of moving in is kept with your lease.',
    'Take photos of everything that is not as it should be.',
  ],
  '/rent': ['Pay Your Rent', 'This is the page on which your property takes payments.'],
  '/support': [
    'Resident Support',
    'Call 555-0100 from Monday to Friday, 8 AM to 6 PM, or write to support@example.test.',
    'Sign-in trouble? Ask your leasing office which e-mail address your account uses.',
  ],
  '/support/residents': [
    'Resident Support Center',
    'Answers about rent, repairs, packages and your smart home.',
    'Nothing that helps? Write to support@example.test.',
  ],
  '/support/connect-hub': [
    'Connect Your Hub to the Internet',
    'Plug one end of the network cable into your hub and the other into your router or modem.',
    'The light on the hub turns green within two minutes.',
  ],
  '/support/flexible-rent': [
    'Flexible Rent',
    'Pay your rent in two parts: half on the first, half in the middle of the month.',
  ],
  '/credit-reporting-faq': [
    'Credit Reporting FAQ',
    'Your rent payments are reported once a month. A payment that is late by less than 30 days is not.',
  ],
  '/level-credit/privacy-policy': ['Privacy Policy', 'We report your rent payments and sell nothing.'],
  '/lookback-video': [
    'Past Payments',
    'Up to 24 months of rent that you have paid already can count as well.',
  ],
  '/web-app': ['Tolva for the Web', 'Your property is served by this website.'],
};

const documents: Record<string, [title: string, ...lines: string[]]> = {
  'lease-agreement.pdf': [
    'Lease Agreement',
    'Between Fernhill Living and the resident named in the app.',
    'Rent is due on the first day of each month.',
    'Quiet hours are from 10 PM to 7 AM.',
  ],
  'community-rules.pdf': [
    'Community Rules',
    'Pool: 8 AM to 10 PM.',
    'Grills: on the terrace only.',
    'Dogs: on a leash.',
  ],
  'pool-waiver.pdf': [
    'Swimming Pool Waiver',
    'There is no lifeguard. You swim at your own risk.',
    'Children under 14 swim with an adult.',
  ],
  'terrace-waiver.pdf': [
    'Rooftop Terrace Waiver',
    'You answer for what your guests do and break.',
    'Music ends at 10 PM.',
  ],
  'event-hall-waiver.pdf': ['Event Hall Waiver', 'Leave the hall as you found it, or we bill the cleaning.'],
  'vaccination-record.pdf': [
    'Vaccination Record',
    'Biscuit, Corgi',
    'Rabies, distemper, parvovirus: valid for three years.',
  ],
  'move-in-guide.pdf': [
    'Move-in Guide',
    'Pick up your keys at the leasing office.',
    'Complete the checklist in the app.',
  ],
};

/** The headers keep a resident's file from running scripts at this address. */
function upload({ world }: Call, name: string): Reply {
  const file = world.uploads.get(name);
  if (!file) throw new Refusal(404, 'There is no such file.', 'not_found');
  return new Reply(file.data, {
    'content-type': file.type,
    'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
    'x-content-type-options': 'nosniff',
  });
}

/** Opens the app as the link in an invitation would, with the details of the invited person's home. */
function invitation({ world: { state } }: Call, token: string): Reply {
  const user = state.users[lookUp(state.invitations, token)?.user_id ?? ''];
  if (!user) throw new Refusal(404, 'This sign-up link is no longer valid.', 'invalid_token');
  const unit = state.units[user.unit_id ?? ''];
  const { info, name } = state.properties[unit?.property_id ?? ''] ?? {};
  const link = new URLSearchParams({
    '+clicked_branch_link': 'true',
    token,
    first_name: user.first_name,
    last_name: user.last_name,
    email: user.email,
    phone_number: user.phone_number,
    unit_name: unit?.name ?? '',
    address1: info?.office_address_line_1 ?? '',
    city: info?.office_address_city ?? '',
    state: info?.office_address_state ?? '',
    zip: info?.office_address_zip ?? '',
    property_name: name ?? '',
  });
  return new Reply('', { location: `/?${link}` }, 302);
}

/** In browsers the app shows maps in a frame, which Google allows only for this form of the address. */
const embedMaps = `if (parent !== self) for (const link of document.links) link.href += '&output=embed';`;

export const pageRoutes = [
  ...Object.entries(articles).map(([path, [title, ...text]]) => anyone.get(path, () => article(title, text))),

  anyone.get('/cash-pay/locations', () =>
    page(
      'Pay with cash near you',
      `<p><a href="https://www.google.com/maps?q=100+Congress+Ave+Austin">Corner Market</a>
      <small>100 Congress Ave, open until 10 PM</small></p>
      <p><a href="https://www.google.com/maps?q=2400+Lamar+Blvd+Austin">Lamar Pharmacy</a>
      <small>2400 Lamar Blvd, open all night</small></p>
      <script>${embedMaps}</script>`,
    ),
  ),

  anyone.get('/documents/:name', (_call, name) => {
    const lines = lookUp(documents, name);
    if (!lines) throw new Refusal(404, 'There is no such document.', 'not_found');
    return pdf(lines);
  }),

  anyone.get('/offers/:id', ({ world: { state } }, id) => {
    const offer = Object.values(state.cards)
      .flat()
      .find((card) => String(card.id) === id)?.data;
    if (!offer) throw new Refusal(404, 'This offer has ended.', 'not_found');
    return article(
      offer.title ?? '',
      [offer.description, offer.discount_description].flatMap((text) => text ?? []),
    );
  }),

  anyone.get('/pictures/:kind/:name', (_call, kind, name) => {
    const drawn = picture(kind, name);
    if (!drawn) throw new Refusal(404, 'There is no such picture.', 'not_found');
    return drawn;
  }),

  anyone.get('/uploads/:name', upload),
  anyone.get('/invitations/:token', invitation),
];
