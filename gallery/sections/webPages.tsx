import { gotoPrivacyPage } from '@/app/login/webPages/gotoPrivacyPage'
import { PrivacyWebModal } from '@/app/login/webPages/PrivacyWebModal'
import { getPrivacyUrl } from '@/app/ui/format/privacyUrl'
import { useScene } from '@/app/ui/scene/scene'
import type { Entry, Section } from '../entry'
import { Open, Owner, Row, say } from '../samples'

function OpenPage() {
  const { navigation } = useScene()
  const text = say('Privacy statement', '隐私声明')
  return <Open text={text} onPress={() => gotoPrivacyPage(navigation)} />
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
