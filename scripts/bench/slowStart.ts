import { startBackEnd } from '../../local/server';
import { createPhone } from '../phones/host/createPhone';
import { prepare } from '../phones/prepare';
import { shows } from './phones';
import { startLine, type Line } from './slowLine';

/** A train's. */
const SLOW: Line = { roundTrip: 150, roundTripsToConnect: 2, speed: 1600 };
/** So long that all else in a start takes less: the time then counts the requests that wait for each other. */
const ENDLESS: Line = { roundTrip: 4000 };

const MARKS = { greeting: [', Jordan', '1,234'], articles: ['1/5 Featured'] };
type Mark = keyof typeof MARKS;

/** The picture itself, and not the blurred preview before it. */
const FIRST_ARTICLE = /\/upload\/.*w_\d+.*\/first-serevo-visit\./;

/** A member's start on a release. */
async function startOver(slowness: Line, backEndPort: number) {
  const line = await startLine(backEndPort, slowness);
  const shownAt = new Map<Mark, number>();
  const phone = createPhone('jordan', {
    platform: 'android',
    bundle: 'release',
    port: line.port,
    onDraw() {
      for (const mark of Object.keys(MARKS) as Mark[])
        if (!shownAt.has(mark) && shows(phone, MARKS[mark])) shownAt.set(mark, performance.now());
    },
  });
  await phone.start();
  await phone.settle({ quiet: 1000, most: 60_000 });
  phone.stop();
  line.close();

  const { exchanges } = line;
  const begin = Math.min(...exchanges.map(({ sentAt }) => sentAt));
  const picture = exchanges.find(({ url }) => FIRST_ARTICLE.test(url))!;
  return {
    requestsInARow: Math.floor((picture.sentAt - begin) / slowness.roundTrip) + 1,
    kilobytes: Math.round(exchanges.reduce((sum, { bytes }) => sum + bytes, 0) / 1000),
    secondsUntil: (mark: Mark | 'picture') =>
      Number((((mark === 'picture' ? picture.answeredAt : shownAt.get(mark)!) - begin) / 1000).toFixed(1)),
  };
}

/** Tells what a member on a train waits for. */
export async function benchSlowStart() {
  await prepare('release');
  const backEnd = await startBackEnd({ port: 0 });
  const { requestsInARow } = await startOver(ENDLESS, backEnd.port);
  const { kilobytes, secondsUntil } = await startOver(SLOW, backEnd.port);
  backEnd.close();
  console.log("A member's start on a slow line, from its first request:");
  console.table({
    "requests in a row until the first article's picture": { measured: requestsInARow, aim: 3 },
    'kB until rest': { measured: kilobytes, aim: 1600 },
    'seconds until the greeting': { measured: secondsUntil('greeting') },
    'seconds until the articles': { measured: secondsUntil('articles') },
    "seconds until the first article's picture": { measured: secondsUntil('picture'), aim: 6.5 },
  });
}
