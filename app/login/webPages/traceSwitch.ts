/** What the page sends when its switch was tapped. */
export const SWITCH_TAPPED = '___POST_MESSAGE___'

const STYLE = [
  'box-sizing:border-box;height:40px;margin:16px;border:1px solid #284e98;border-radius:6px',
  'background:#fff;color:#284e98;font-size:16px;line-height:38px;text-align:center;cursor:pointer',
].join(';')

/**
 * Runs in the privacy page and adds a switch for the usage analytics at its end; the app answers a
 * tap with "true" or "false". The script is made of constants only: a page can't bend it.
 */
export const traceSwitchScript = (isEnabled: boolean): string => `(function () {
  function show(message) {
    box.textContent =
      message.data === 'true' ? '点击关闭 用户行为统计分析' : '点击开启 用户行为统计分析'
  }
  var box = document.getElementById('_privacy_')
  if (!box) {
    box = document.createElement('div')
    box.id = '_privacy_'
    box.setAttribute('role', 'button')
    box.style.cssText = '${STYLE}'
    box.onclick = function () {
      window.ReactNativeWebView.postMessage('${SWITCH_TAPPED}')
    }
    var spacer = document.createElement('div')
    spacer.style.height = '6px'
    document.body.appendChild(box)
    document.body.appendChild(spacer)
    // Android's web view hands the app's messages to the document, all others to the window.
    document.addEventListener('message', show)
    window.addEventListener('message', show)
  }
  show({ data: '${isEnabled}' })
})()`
