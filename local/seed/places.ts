const events: Record<string, { name: string; promotionId: string | null }> = {
  'spring-glow': { name: 'Spring Glow Evening', promotionId: 'promotion-spring-glow' },
};

const deviceLocation = {
  city: 'New York',
  country: 'US',
  geoPoint: { latitude: 40.7259, longitude: -73.998 },
  state: 'NY',
  zipcode: '10012',
};

export const seed = () => ({ events, deviceLocation });
