import { gridRows } from './tableGrid'

test.each([
  ['', []],
  [
    '6;6;6;6',
    [
      [6, 6],
      [6, 6],
    ],
  ],
  ['3.5;3.5;5;6;6;12', [[3.5, 3.5, 5], [6, 6], [12]]],
  ['4;4;4;4', [[4, 4, 4], [4]]],
  ['13;2;10', [[12], [2, 10]]],
])('the grid "%s"', (grid, rows) => {
  expect(gridRows(grid).map(row => row.map(({ width }) => width))).toEqual(rows)
  const places = gridRows(grid).flatMap(row => row.map(({ place }) => place))
  expect(places).toEqual([...places.keys()])
})
