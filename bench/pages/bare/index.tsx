import { AppRegistry, Text, TextInput, View } from 'react-native'

/** The least that a page of this kind can show: one text and one input. */
const BarePage = () => (
  <View>
    <Text>Name</Text>
    <TextInput testID="bare.input" />
  </View>
)

AppRegistry.registerComponent('bare', () => BarePage)
AppRegistry.runApplication('bare', { rootTag: document.getElementById('root') })
