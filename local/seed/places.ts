/** Practices by the account number in their check-in links; null where there is no offer to win. */
const practices: Record<string, { name: string; promotionId: string | null }> = {
  '1000200030': { name: 'Aurora Aesthetics', promotionId: 'promotion-check-in' },
  '1000200031': { name: 'Lakeside Dermatology', promotionId: null },
};

const events: Record<string, { name: string; promotionId: string | null }> = {
  'spring-glow': { name: 'Spring Glow Evening', promotionId: 'promotion-check-in' },
};

const deviceLocation = {
  city: 'New York',
  country: 'US',
  geoPoint: { latitude: 40.7259, longitude: -73.998 },
  state: 'NY',
  zipcode: '10012',
};

export const seed = () => ({ practices, events, deviceLocation });
