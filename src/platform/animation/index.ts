/** Whether animated values can move views without the script's help. */
export const useNativeDriver = false;
