import {
  findAddress,
  findAddressFromGPS,
  findPlace,
  type Address,
  type AddressFromGPS,
  type Geocode,
} from './mapAddress'
import type { Point, TextPoint } from './mapPoint'
import { convertPoint, findRoute, type Route, type RouteRequest } from './mapRoute'

type OnResult<Result> = (result: Result) => void
type OnError = (reason: unknown) => void

/** Tells one of the callbacks, once; what a callback throws is not the map's failure. */
function tell<Result>(
  asked: Promise<Result>,
  onResult?: OnResult<Result>,
  onError?: OnError,
): void {
  void asked.then(
    result => onResult?.(result),
    reason => onError?.(reason),
  )
}

/** Takes a position of the phone to the map's own coordinates. */
export function convertGPSLocationToAMap(
  point: Point,
  onResult?: OnResult<TextPoint>,
  onError?: OnError,
): void {
  tell(convertPoint(point), onResult, onError)
}

export function calcWalking(
  request: RouteRequest,
  onResult: OnResult<Route>,
  onError?: OnError,
): void {
  tell(findRoute('walking', request), onResult, onError)
}

export function calcDriving(
  request: RouteRequest,
  onResult: OnResult<Route>,
  onError?: OnError,
): void {
  tell(findRoute('driving', request), onResult, onError)
}

/** The address at a point in the map's own coordinates. */
export function getAddressByLocation(
  point: Point,
  onResult?: OnResult<Address>,
  onError?: OnError,
): void {
  tell(findAddress(point), onResult, onError)
}

export function getAddressFromGPS(
  point: Point,
  onResult?: OnResult<AddressFromGPS>,
  onError?: OnError,
): void {
  tell(findAddressFromGPS(point), onResult, onError)
}

export function getGPSFromAddress(
  address: string,
  onResult?: OnResult<TextPoint>,
  onError?: OnError,
): void {
  const asked = findPlace(address).then(({ latitude, longitude }) => ({ latitude, longitude }))
  tell(asked, onResult, onError)
}

/** Answers the whole record of the place too, as `address`. */
export function getGPSFromAddressAndCity(
  address: string,
  city: string,
  onResult?: OnResult<TextPoint & { readonly address: Geocode }>,
  onError?: OnError,
): void {
  const place = findPlace(address, city)
  tell(
    place.then(({ record, ...point }) => ({ ...point, address: record })),
    onResult,
    onError,
  )
}

// Positions are neither kept nor sent on: these take their values and do nothing.
export function getAddress(..._values: readonly unknown[]): void {}
export function onlyGetGpsAddress(..._values: readonly unknown[]): void {}
export function uploadLocation(..._values: readonly unknown[]): void {}
