import { PrivacyWebModal } from '@/app/login/webPages/PrivacyWebModal'
import { WebPageView } from '@/app/login/webPages/WebPageView'
import { getPrivacyUrl } from '@/app/ui/format/privacyUrl'
import { pushScene, useScene } from '@/app/ui/scene/scene'
import type { Entry, Section } from '../entry'
import { Open, Owner, Row, say } from '../samples'

function OpenPage() {
  const { navigation } = useScene()
  const passProps = { url: getPrivacyUrl(), showPrivacyAction: true }
  const open = () => pushScene(navigation, { id: 'webpage', component: WebPageView, passProps })
  return <Open text={say('Privacy statement', '隐私声明')} onPress={open} />
}

const entries: readonly Entry[] = [
  {
    name: 'WebPageView',
    about: 'A web page as a screen; here with the switch for usage analytics at its end.',
    states: () => (
      <Row>
        <OpenPage />
      </Row>
    ),
  },
  {
    name: 'PrivacyWebModal',
    about: 'The privacy terms over the whole screen, to accept or refuse.',
    states: () => (
      <Row>
        <Owner text={say('Ask', '询问')}>
          {(isOpen, close) =>
            isOpen && <PrivacyWebModal url={getPrivacyUrl()} onCancel={close} onClick={close} />
          }
        </Owner>
      </Row>
    ),
  },
]

export const webPages: Section = { name: 'Web pages', folder: 'app/login/webPages', entries }
