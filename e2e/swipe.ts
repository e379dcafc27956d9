import type { Locator } from '@playwright/test';

/** Drags across the middle of a view with the mouse, or down from there; a negative distance goes to the left. */
export async function swipe(view: Locator, distance: number, down = 0) {
  const { mouse } = view.page();
  // This waits until the view stands still. Otherwise, the mouse could press a button that moves into its place.
  await view.hover();
  const { x, y, width, height } = (await view.boundingBox())!;
  const from = x + width / 2 - distance / 2;
  await mouse.move(from, y + height / 2);
  await mouse.down();
  await mouse.move(from + distance, y + height / 2 + down, { steps: 8 });
  await mouse.up();
}
