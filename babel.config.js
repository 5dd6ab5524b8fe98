module.exports = (api) => {
  const finished = api.env('production');
  return {
    presets: ['babel-preset-expo'],
    plugins: finished ? [require.resolve('./scripts/directImports')] : [],
  };
};
