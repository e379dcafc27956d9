/** How long after something has come to stand on the screen the place that she touched last takes no tap. */
export const HOLDING_MS = 500;

/** How far from that place a finger lands that taps twice. */
export const REACH = 60;
