// A page needs no root for gestures, and their code is large: it comes with the first swipe row.
export { View as GestureRoot } from 'react-native'
