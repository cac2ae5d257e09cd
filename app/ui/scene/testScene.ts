/** For tests: a navigation that notes what it is asked, without a screen to go back to. */
export function testNavigation() {
  const pop = jest.fn()
  return {
    push: jest.fn(),
    replace: jest.fn(),
    pop,
    popToTop: jest.fn(),
    canGoBack: () => false,
    reset: jest.fn(),
    isFocused: () => pop.mock.calls.length === 0,
  }
}

/** For tests: a scene that notes what the screen in it does. */
export const testScene = () => ({
  showSpinner: jest.fn(),
  hideHud: jest.fn(),
  navigation: testNavigation(),
})
