/** For tests: a navigation that notes what it is asked, without a screen to go back to. */
export const testNavigation = () => ({
  push: jest.fn(),
  pop: jest.fn(),
  popToTop: jest.fn(),
  canGoBack: () => false,
  reset: jest.fn(),
})

/** For tests: a scene that notes what the screen in it does. */
export const testScene = () => ({
  showSpinner: jest.fn(),
  hideHud: jest.fn(),
  navigation: testNavigation(),
})
