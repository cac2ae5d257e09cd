import { TABLE } from './table'

export type District = {
  /** The division's code; a street has that of its city. */
  readonly adcode: string
  readonly name: string
  readonly level: 'country' | 'province' | 'city' | 'district' | 'street'
  readonly districts: readonly District[]
}

function districtOf(text: string, city: string): District {
  const [name = '', adcode] = text.split(' ')
  return { adcode: adcode ?? city, name, level: adcode ? 'district' : 'street', districts: [] }
}

function cityOf(line: string): District {
  const [own = '', below] = line.trim().split(': ')
  const [name = '', adcode = ''] = own.split(' ')
  const districts = below?.split(', ').map(text => districtOf(text, adcode)) ?? []
  return { adcode, name, level: 'city', districts }
}

function provinceOf(block: string): District {
  const [own = '', ...cities] = block.split('\n')
  const [name = '', adcode = ''] = own.split(' ')
  return { adcode, name, level: 'province', districts: cities.map(cityOf) }
}

/** The country, with its administrative divisions on three levels. */
export const chinaDistricts: District = {
  adcode: '100000',
  name: '中华人民共和国',
  level: 'country',
  // A province begins its line, and its cities stand further in.
  districts: TABLE.trim()
    .split(/\n(?! )/)
    .map(provinceOf),
}
