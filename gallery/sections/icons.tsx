import { getCustomerIcon } from '@/app/ui/icons/customerIcon'
import { customerIconPaths } from '@/app/ui/icons/customerIconPaths'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { glyphs } from '@/app/ui/icons/glyphs'
import { SvgIcon } from '@/app/ui/icons/SvgIcon'
import { appTheme } from '@/app/ui/theme/appTheme'
import type { Entry, Section } from '../entry'
import { Row } from '../samples'
import { Tile, Tiles } from '../Tiles'

const DOWN = [{ d: 'M3 5.5 8 10.5 13 5.5' + 'L12 4.5 8 8.5 4 4.5Z' }]

const fontIcons = (names: readonly string[]) => (
  <Tiles>
    {names.map(name => (
      <Tile key={name} name={name}>
        <FontIcon type={name} size={28} color={appTheme.vhTextTitle} />
      </Tile>
    ))}
  </Tiles>
)

const entries: readonly Entry[] = [
  {
    name: 'FontIcon',
    about: 'An icon in the colour of its text. A tap copies the name.',
    isWide: true,
    states: () => {
      const names = Object.keys(glyphs)
      const isOfWorkBoard = (name: string) => name.startsWith('moon_')
      return {
        'the app': fontIcons(names.filter(name => !isOfWorkBoard(name))),
        'the work board': fontIcons(names.filter(isOfWorkBoard)),
      }
    },
  },
  {
    name: 'getCustomerIcon',
    about: 'The icon of a dashboard card, on a plate in the colour that the card names.',
    isWide: true,
    states: () => ({
      'named colours': (
        <Tiles>
          {Object.keys(customerIconPaths).map((key, index) => (
            <Tile key={key} name={key}>
              {getCustomerIcon({ key, color: PLATES[index % PLATES.length] })}
            </Tile>
          ))}
        </Tiles>
      ),
    }),
  },
  {
    name: 'SvgIcon',
    about: 'Draws path data at any size.',
    states: () => ({
      'default colour, 16 and 32': (
        <Row>
          <SvgIcon paths={DOWN} size={16} />
          <SvgIcon paths={DOWN} size={32} svg={{ viewBox: '0 0 16 16' }} />
        </Row>
      ),
    }),
  },
]

const PLATES = ['--vh-others-green', '--vh-others-gold', '--vh-others-blue', '--vh-others-violet']

export const icons: Section = { name: 'Icons', folder: 'app/ui/icons', entries }
