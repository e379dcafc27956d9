export function formatNumberWithCommas(value?: number | string | null | false): string {
  if (!value && value !== 0) {
    return '';
  }
  return String(value).replace(/\d(?=(\d{3})+(?!\d))/g, '$&,');
}

export function numberWithCommasToNumber(text: string): number | null {
  return text ? Number(text.replace(/^\$/, '').replaceAll(',', '')) : null;
}

export function pluralize(word: string, count: number): string {
  return count === 1 ? word : `${word}s`;
}
