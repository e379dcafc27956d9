import type { Service } from '../http';

const PAGES: Record<string, [title: string, body: string]> = {
  '/how-vesk-works': [
    'How Vesk works',
    `<h2>Earn</h2><p>Give your phone number at any participating practice and earn points on every eligible treatment and product.</p>
<h2>Save</h2><p>Every 100 points are worth $10 off a later visit. Offers and gift cards wait beside them in your wallet.</p>
<h2>Reach Kestrin</h2><p>Earn 1,500 points in a calendar year, and your points stop expiring.</p>`,
  ],
  '/about': [
    'About Vesk',
    `<p>Vesk is Tremacor’s loyalty program for aesthetic treatments. It is free to join.</p>
<h2 id="faq">Frequently asked questions</h2>
<h3>When do my points arrive?</h3><p>Most show up within 48 hours of your treatment.</p>
<h3>Do points expire?</h3><p>After twelve months without a treatment. Those of Kestrin members never do.</p>
<h3>Can I use points and an offer together?</h3><p>Yes, unless the offer’s terms say otherwise.</p>`,
  ],
  '/points-and-earning': [
    'Points and earning caps',
    `<p>Most treatments earn 200 points. Each product has a limit on how often it earns, by day or by year, and the program has an annual limit over all products.</p>
<p>Points above a limit are withheld. The details of a visit show which limit applied.</p>`,
  ],
};

/** Stands in for the pages of the programme's web site that the points screens open. */
export const service: Service = {
  routes: Object.entries(PAGES).map(([path, [title, body]]) => ({
    path: `GET ${path}`,
    answer: () => ({
      headers: { 'content-type': 'text/html; charset=utf-8' },
      body: `<!doctype html><meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="font: 16px/1.5 sans-serif; margin: 24px"><h1>${title}</h1>${body}`,
    }),
  })),
};
