/** "ABC123" is shown as "ABC-123". */
export function formatReferralCode(code?: string | null) {
  if (!code) return '';
  const half = Math.floor(code.length / 2);
  return `${code.slice(0, half)}-${code.slice(half)}`;
}
