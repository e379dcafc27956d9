/** How long the place takes no tap. What has come is seen only some frames after it was drawn. */
export const HOLDING_MS = 600;

/** How far from that place a finger lands that taps twice: less than from one tab to the next. */
export const REACH = 60;
