/** Runs the task once animations and touches leave time for it. The function that it gives calls the task off. */
export type WhenIdle = (task: () => void) => () => void;
