process.env.EXPO_PUBLIC_ENV ??= 'local';
