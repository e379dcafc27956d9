import { UTMTrackingPlugin } from './campaignParameters';

const campaign = { campaign: 'Spring', source: 'email', medium: 'link', content: 'a, b' };

it('writes the campaign into every event until the visit ends', () => {
  const plugin = new UTMTrackingPlugin();
  plugin.addUTMParams(campaign);

  const screen = plugin.execute({ type: 'screen', context: { campaign: 'old' }, properties: { a: 1 } });
  expect(screen).toEqual({
    type: 'screen',
    context: { campaign: { name: 'Spring', source: 'email', medium: 'link', content: 'a, b' } },
    properties: { a: 1, utm_source: 'email', utm_medium: 'link', utm_campaign: 'Spring', utm_content: 'a, b' },
  });
  expect(plugin.execute({ type: 'identify', context: {} })).not.toHaveProperty('properties');

  plugin.clearUTMParams();
  expect(plugin.execute({ type: 'track', context: {}, properties: {} })).toEqual({
    type: 'track',
    context: {},
    properties: {},
  });
});
