/** Arabic, Persian, Hindi, Bengali, and the wide ones of Chinese and Japanese keyboards. */
const otherDigits = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९০১২৩৪৫৬৭৮৯０１２３４５６７８９';

/** "١٢٫٥٠" gives "12٫50": a phone's number pad types the digits of its keyboard's language, and services know only 0 to 9. */
export const toPlainDigits = (text: string): string =>
  text.replace(/[^\0-\x7f]/g, (letter) => {
    const place = otherDigits.indexOf(letter);
    return place < 0 ? letter : String(place % 10);
  });
