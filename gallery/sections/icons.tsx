/*
 * Builds the gallery's samples of icons: those of the icon font, those of dashboard cards and
 * those drawn from path data. The first two are listed from the keys of their own tables, so an
 * icon added to glyphs or customerIconPaths appears here by itself. The samples have no state;
 * only the theme colours and the words from say are read while drawing.
 */
import { StyleSheet, View } from 'react-native'
import { getCustomerIcon } from '@/app/ui/icons/customerIcon'
import { customerIconPaths } from '@/app/ui/icons/customerIconPaths'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { glyphs } from '@/app/ui/icons/glyphs'
import { SvgIcon } from '@/app/ui/icons/SvgIcon'
import { appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Entry, Section } from '../entry'
import { Row, say } from '../samples'
import { Tile, Tiles } from '../Tiles'

/**
 * One closed outline of six points; the pairs after the first are lines to the next point. They
 * lie between 3 and 13 across and 4.5 and 10.5 down, inside a box of 16 by 16.
 */
const DOWN = [{ d: 'M3 5.5 8 10.5 13 5.5 12 4.5 8 8.5 4 4.5Z' }]

/**
 * The names serve as keys, so a list must not hold one twice; the keys of an object never do.
 */
const fontIcons = (names: readonly string[]) => (
  <Tiles>
    {names.map(name => (
      <Tile key={name} name={name}>
        <FontIcon type={name} size={28} color={appTheme.vhTextTitle} />
      </Tile>
    ))}
  </Tiles>
)

/**
 * Takes an IconName and not any string, so a misspelled name fails the type check.
 */
const withWord = (name: IconName, word: string) => (
  <View key={name} style={styles.pair}>
    <FontIcon type={name} size={14} color={appTheme.vhTextPrimary} />
    <PlainText style={[textRoles.body, { color: appTheme.vhTextPrimary }]}>{word}</PlainText>
  </View>
)

const entries: readonly Entry[] = [
  {
    name: 'FontIcon',
    about: 'An icon in the colour of its text. A tap copies the name.',
    isWide: true,
    states: () => {
      const names = Object.keys(glyphs)
      // The same test splits the names both ways, so each glyph lands in exactly one of the two
      // groups.
      const isOfWorkBoard = (name: string) => name.startsWith('moon_')
      return {
        'the app': fontIcons(names.filter(name => !isOfWorkBoard(name))),
        'the work board': fontIcons(names.filter(isOfWorkBoard)),
        'beside words, 14': (
          <Row>
            {withWord('icon_date', '01-15')}
            {withWord('arrow_location', say('Plant 2', '2 号厂房'))}
            {withWord('icon_person', say('Lin Yue', '林越'))}
            {withWord('icon_phone', '0512 6288')}
            {withWord('icon_edit_pencil', say('Edit', '编辑'))}
            {withWord('icon_del', say('Delete', '删除'))}
            {withWord('icon_more', say('More', '更多'))}
            {withWord('icon_arrow_down', say('Unfold', '展开'))}
          </Row>
        ),
      }
    },
  },
  {
    name: 'getCustomerIcon',
    about: 'The icon of a dashboard card, on a plate in the colour that the card names.',
    isWide: true,
    // The remainder lets the plates repeat when there are more icons than colours: with four
    // plates, the icons at index 0 and 4 are both green.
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
    // The second icon keeps a viewBox of 16 by 16 at size 32, so the path is scaled by two: its
    // width of 10 units becomes 20.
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

/**
 * Names of colours, handed on as they are. They can stand below entries because states reads them
 * only after the module has loaded.
 */
const PLATES = ['--vh-others-green', '--vh-others-gold', '--vh-others-blue', '--vh-others-violet']

export const icons: Section = { name: 'Icons', folder: 'app/ui/icons', entries }

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: 8 },
})
