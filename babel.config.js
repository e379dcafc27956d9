module.exports = (api) => {
  const platform = api.caller((caller) => caller?.platform);
  const isPhone = (platform === 'ios' || platform === 'android') && !api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Brings `fsClass` to the session recorder: without it a recording shows what should be masked.
    plugins: isPhone ? ['@fullstory/react-native'] : [],
  };
};
