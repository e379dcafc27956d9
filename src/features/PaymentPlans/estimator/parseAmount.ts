/** The number with which a text begins, once all but signs, digits and points is gone; otherwise NaN. */
export default function parseAmount(text: string) {
  return Number.parseFloat(text.replace(/[^-+\d.]/g, ''));
}
