/** Whether the link belongs to a check-in at a practice or an event. */
export const isVantroLink = (url: string) => url.includes('/checkIn');
