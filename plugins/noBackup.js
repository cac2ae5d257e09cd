const { withAppDelegate } = require('expo/config-plugins')

const END =
  '    return super.application(application, didFinishLaunchingWithOptions: launchOptions)\n'

/** Pictures and tickets come from the service: on an iPhone they would fill the user's backup. */
const EXCLUDE = `    var documents = FileManager.default.urls(for: .documentDirectory, in: .userDomainMask)[0]
    var values = URLResourceValues()
    values.isExcludedFromBackup = true
    try? documents.setResourceValues(values)

`

module.exports = config =>
  withAppDelegate(config, config => {
    const { contents } = config.modResults
    if (!contents.includes(END)) throw new Error('The native template starts in another way.')
    config.modResults.contents = contents.replace(END, EXCLUDE + END)
    return config
  })
