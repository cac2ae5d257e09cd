// The app's texts name its hosts.
module.exports = { extra: { settings: require('../../../settings.example.json') } }
