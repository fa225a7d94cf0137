// The package's podspec can't be installed: its name contains a slash, and it asks for a pod whose files are no longer
// to be had. iOS gets its own from scripts/pods, which app.config.ts names. Android takes the package as it is.
module.exports = { dependencies: { '@wokcito/ffmpeg-kit-react-native': { platforms: { ios: null } } } }
