import { JORDAN, KAY } from './cast';
import { seed as pointsSeed } from './points';
import { seed } from './transactions';

test.each([JORDAN, KAY])("the activities of %s add up to the balance, and each visit's lines to its points", (id) => {
  const { pointActivities, transactions } = seed();
  const sum = (rows: { points: number }[] = []) => rows.reduce((total, { points }) => total + points, 0);

  expect(sum(pointActivities[id])).toBe(pointsSeed().points[id]!.available);
  for (const { points, transactionId } of pointActivities[id]!.filter(({ type }) => type === 'EARNED')) {
    expect(sum(transactions[id]!.find((visit) => visit.id === transactionId)?.lines)).toBe(points);
  }
});
