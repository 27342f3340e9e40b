import { applyMask, editMasked, type MaskOptions, type MaskType } from './mask';

const phone = { mask: '(999) 999-9999' };
const date = { format: 'MM/DD/YYYY' };

test.each<[MaskType, MaskOptions, string, string]>([
  ['custom', phone, '5125550143', '(512) 555-0143'],
  ['custom', phone, '(512) 555-0143', '(512) 555-0143'],
  ['custom', phone, '512', '(512'],
  ['custom', { mask: '99/99' }, '12', '12'],
  ['custom', { mask: '99/99' }, '12/3456', '12/34'],
  ['datetime', date, '02-29-2024', '02/29/2024'],
  ['credit-card', {}, '4111111111111111', '4111 1111 1111 1111'],
  ['credit-card', {}, '371449635398431', '3714 496353 98431'],
  ['credit-card', {}, '6304000000000000000', '6304 0000 0000 0000 000'],
  ['custom', phone, '+1 (512) 555-0143', '(512) 555-0143'],
  ['custom', phone, '+4532123456', '+4532123456'],
  ['custom', phone, '', ''],
])('a %s mask with %j shows %j as %j', (type, options, text, shown) => {
  expect(applyMask(type, options, text)).toBe(shown);
});

/** "|" is the caret. */
function edit(type: MaskType, options: MaskOptions, shown: string, typed: string): string {
  const { text, caret } = editMasked(type, options, shown, {
    text: typed.replace('|', ''),
    caret: typed.indexOf('|'),
  });
  return `${text.slice(0, caret)}|${text.slice(caret)}`;
}

test.each([
  ['typing at the end adds the separator', '12', '123|', '12/3|'],
  ['typing in the middle moves the rest on', '12/34', '19|2/34', '19|/23/4'],
  ['deleting in the middle draws the rest up', '12/34/5678', '12/|4/5678', '12|/45/678'],
  ['backspace behind a separator takes the digit before it', '12/34', '12|34', '1|3/4'],
  ['a separator behind one digit puts a zero before it', '2', '2/|', '02|'],
  ['a pasted date may lack zeros', '', '2/3/1990|', '02/03/1990|'],
  ['a letter changes nothing', '12/34', '12/a|34', '12|/34'],
  ['pasted digits without separators are all kept', '12/34', '1234|', '12/34|'],
  ['deleting several draws the rest up too', '12/34/5678', '|4/5678', '|45/67/8'],
  ['deleting everything leaves an empty field', '12/34', '|', '|'],
])('%s', (_, shown, typed, expected) => {
  expect(edit('datetime', date, shown, typed)).toBe(expected);
});

test.each([
  ['autofill brings the country code', '', '+1 (555) 123-4567|', '(555) 123-4567|'],
  [
    'the last digit shows that the first was the country code',
    '(155) 512-3456',
    '(155) 512-34567|',
    '(555) 123-4567|',
  ],
  ['a digit too many is not taken', '(555) 123-4567', '(5559|) 123-4567', '(555|) 123-4567'],
  ['a number from abroad stays whole', '', '+45 32 12 34 56|', '+45 32 12 34 56|'],
  ['also while it is typed', '+4', '+45|', '+45|'],
  ['the code of the United States is none from abroad', '+', '+1|', '(1|'],
])('in a phone field, %s', (_, shown, typed, expected) => {
  expect(edit('custom', phone, shown, typed)).toBe(expected);
});

test.each([
  ['a year of four digits, typed', '12/20', '12/202|', '12/2|'],
  ['its last digit', '12/2', '12/27|', '12/27|'],
  ['pasted or filled in', '', '12/2027|', '12/27|'],
  ['without a separator', '', '122027|', '12/27|'],
  ['without a zero', '', '1/2030|', '01/30|'],
  ['the year 20', '12/2', '12/20|', '12/20|'],
])('the expiry of a card: %s', (_, shown, typed, expected) => {
  expect(edit('custom', { mask: '99/99' }, shown, typed)).toBe(expected);
});
