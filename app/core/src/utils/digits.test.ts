import { toPlainDigits } from './digits';

test.each([
  ['Arabic', '٠١٢٣٤٥٦٧٨٩'],
  ['Persian', '۰۱۲۳۴۵۶۷۸۹'],
  ['Hindi', '०१२३४५६७८९'],
  ['Burmese', '၀၁၂၃၄၅၆၇၈၉'],
  ['wide', '０１２３４５６７８９'],
  ['plain', '0123456789'],
])('%s digits', (_, digits) => expect(toPlainDigits(digits)).toBe('0123456789'));

test('what isn’t a digit stays', () => {
  expect(toPlainDigits('+١ (५१२) 555-0143 x²')).toBe('+1 (512) 555-0143 x²');
});
