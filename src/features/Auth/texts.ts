export const TRY_AGAIN_LATER = "We're sorry, something went wrong. Please try again later.";
