module.exports = api => {
  api.cache(true)
  return {
    presets: ['babel-preset-expo'],
    // Jest runs no code that comes later; what is loaded lazily comes at once there.
    env: { test: { plugins: ['dynamic-import-node'] } },
  }
}
