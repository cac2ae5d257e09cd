import type { SystemAlertButton } from './alerts'

export type { SystemAlertButton }

const BOX =
  'border:0;border-radius:14px;padding:20px;width:270px;text-align:center;font:15px system-ui'
const BUTTON = 'border:0;background:none;padding:12px 16px;font:600 16px system-ui;color:#1890ff'

function make<K extends keyof HTMLElementTagNameMap>(tag: K, style: string, text = '') {
  const element = document.createElement(tag)
  element.style.cssText = style
  element.textContent = text
  return element
}

/** A browser page has no alert with named buttons, so this one is a dialog of its own. */
export function systemAlert(
  title: string,
  message: string,
  buttons: readonly SystemAlertButton[] = [{ text: 'OK' }],
): void {
  const dialog = make('dialog', BOX)
  dialog.setAttribute('role', 'alertdialog')
  if (title) dialog.append(make('h2', 'font:600 17px system-ui;margin:0 0 8px', title))
  if (message) dialog.append(make('p', 'margin:0 0 12px', message))
  for (const { text, onPress } of buttons) {
    const button = make('button', BUTTON, text)
    button.onclick = () => {
      dialog.remove()
      onPress?.()
    }
    dialog.append(button)
  }
  dialog.oncancel = event => event.preventDefault()
  document.body.append(dialog)
  dialog.showModal()
}
