const { loadProjectEnv } = require('@expo/env');
const { unusedPackages } = require('./scripts/vendors');

// Autolinking does not read `.env` by itself, but the bundler does, and both must see the same settings.
loadProjectEnv(__dirname, { silent: true });

// Every installed library is linked unless it is named here.
module.exports = {
  dependencies: Object.fromEntries(
    unusedPackages(process.env).map(name => [name, { platforms: { android: null, ios: null } }]),
  ),
};
