/*
 * Keeps the state of the scan screen: the room, panel or device that was found, the progress of
 * requests, and the texts for failures. Requests set the flags when asked, and their answers fill
 * the records or say why a code is of no use. A failure starts again from INITIAL and adds what
 * the table of scan failures says. The reducer and restateError both ask meaningOf, so a failure
 * that the screen explains does not reach the alert as well.
 */
import { errorCode, payloadOf, type AppAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import { addLogbookDevice } from '@/app/assets/data/actions/deviceActions'
import {
  bindAssetHierarchy,
  exitScan,
  loadAssetWithQrcode,
  loadPanelHierarchy,
  loadRoomHierarchy,
  resetScanError,
  updateEntry,
  updateScanDeviceData,
  updateSpHttpInfo,
} from '@/app/assets/data/actions/scanActions'
import { NODE_TYPE, type LogbookHierarchyNode } from '@/app/assets/data/nodeRecords'
import { NOT_ENTERED, NOT_REGISTERED, SCAN_FAILURES, UNKNOWN_CODE } from './scanFailures'

type ScannedDevice = {
  readonly Id: Id
  readonly Name?: string | null
  /** How it came into the ledger. */
  readonly JoinType?: number | null
}

type Scanned = {
  readonly dataRoom: LogbookHierarchyNode | null
  readonly dataPanel: LogbookHierarchyNode | null
  readonly dataDevice: ScannedDevice | null
}

type State = Scanned & {
  readonly httpUri: string | null
  readonly bindHierarchySuccessed: true | null
  readonly isFetching: boolean
  /** It is being looked up what a code belongs to. */
  readonly isRequestWithQrcode: boolean
  /** False after any failure. */
  readonly hasAuth: boolean
  /**
   * True once the answer about a code carries a Type, which means that it belongs to a node. The
   * next look-up or binding sets it back.
   */
  readonly QRCodeAlreadyBind: boolean
  /** The device that is to be added to a panel has to be registered first. */
  readonly isLogbookUrlNotReg: boolean
  readonly logbookRegSuccess: boolean
  /**
   * In this reducer a new look-up does not clear it; resetScanError, exitScan and the next failure
   * do.
   */
  readonly errorMessage: string | null
  readonly errorToast: string | null
  /**
   * Set by updateEntry, and read when the answer about a code comes. A failure sets it back to
   * false along with the rest.
   */
  readonly isFromPanelAdd: boolean
  /** Until the next action. */
  readonly nameExist: boolean
  readonly asked?: Asked
}

const NOTHING: Scanned = { dataRoom: null, dataPanel: null, dataDevice: null }

const INITIAL: State = {
  ...NOTHING,
  httpUri: null,
  bindHierarchySuccessed: null,
  isFetching: false,
  isRequestWithQrcode: false,
  hasAuth: true,
  QRCodeAlreadyBind: false,
  isLogbookUrlNotReg: false,
  logbookRegSuccess: false,
  errorMessage: null,
  errorToast: null,
  isFromPanelAdd: false,
  nameExist: false,
}

/** As the service names what a code belongs to. */
type Found = {
  readonly Type?: number | null
  readonly HierarchyId: Id
  readonly Name?: string | null
  /** Of a device that users enter by hand. */
  readonly IsLogbook?: boolean | null
}
const BY_SCAN = 4

/**
 * Gives only the field that fits the Type, to be spread over the state. Type 4 with id 7 and the
 * name 'AA1' gives dataPanel with Id 7; an unknown or missing Type gives an empty object, which
 * changes nothing.
 */
function recordOf({ Type, HierarchyId: Id, Name, IsLogbook }: Found): Partial<Scanned> {
  switch (Type) {
    case NODE_TYPE.device:
      return { dataDevice: { Id, Name, JoinType: IsLogbook ? BY_SCAN : null } }
    case NODE_TYPE.panel:
      return { dataPanel: { Id, Name, Type } }
    case NODE_TYPE.room:
      return { dataRoom: { Id, Name, Type } }
    default:
      return {}
  }
}

/**
 * Used for the flags on asking, for the failures and for lastAnswerOnly, so a look-up that is
 * added here takes part in all three.
 */
const LOOK_UPS = [loadAssetWithQrcode, loadPanelHierarchy, loadRoomHierarchy, updateScanDeviceData]
/**
 * It empties all three records, so a clause has to spread it after the state and before the record
 * that it sets itself.
 */
const DONE = { ...NOTHING, isFetching: false, hasAuth: true }

type Failed = AppAction & { readonly opt?: { readonly isBindQRCode?: boolean } }

/** What a failure means to the scan screen; undefined leaves it to the alert. */
function meaningOf(action: Failed) {
  // An empty object and undefined differ here. Both add no text to the state, but the empty object
  // is truthy, so restateError returns null and nobody hears of the failure; undefined lets the
  // error through.
  const code = errorCode(action)
  return code === NOT_REGISTERED && action.opt?.isBindQRCode ? {} : SCAN_FAILURES[code]
}
const FAILURES = [...LOOK_UPS, bindAssetHierarchy, addLogbookDevice].map(({ failed }) => failed)

const reducer = reducerOf(INITIAL, on => [
  on(
    [...LOOK_UPS, bindAssetHierarchy].map(({ asked }) => asked),
    state => ({
      ...state,
      isFetching: true,
      isLogbookUrlNotReg: false,
      QRCodeAlreadyBind: false,
    }),
  ),
  on(loadAssetWithQrcode.asked, state => ({ ...state, isRequestWithQrcode: true })),
  on(loadAssetWithQrcode.answered, (state, action) => {
    const found = payloadOf<Found | null>(action)
    const { isBindQRCode, mayRegister } = action.opt
    // A missing Type and a null one have to count alike as not bound. Without `?? null`, a missing
    // Type would be undefined, which is not null, and would pass for a bound code.
    const next = {
      ...state,
      isFetching: false,
      hasAuth: true,
      isRequestWithQrcode: false,
      QRCodeAlreadyBind: (found?.Type ?? null) !== null,
    }
    // The order of these cases matters. A code with a Type shows its node, whatever the scan is
    // for. When binding, a found record without a Type ends here too, where recordOf adds nothing.
    if (found && (found.Type || isBindQRCode)) return { ...next, ...recordOf(found) }
    // To bind a code, one that belongs to nothing is no failure, so no message is set.
    if (isBindQRCode) return next
    if (!found?.IsLogbook) return { ...next, errorMessage: UNKNOWN_CODE }
    // What is left is a device entered by hand that has no node yet. Coming from a panel, the
    // screen gets a flag in place of a message.
    if (state.isFromPanelAdd) return { ...next, isLogbookUrlNotReg: true }
    return { ...next, errorMessage: mayRegister ? NOT_ENTERED : UNKNOWN_CODE }
  }),
  on(loadPanelHierarchy.answered, (state, action) => ({
    ...state,
    ...DONE,
    dataPanel: payloadOf<LogbookHierarchyNode>(action) ?? null,
  })),
  on(loadRoomHierarchy.answered, (state, action) => ({
    ...state,
    ...DONE,
    dataRoom: payloadOf<LogbookHierarchyNode>(action) ?? null,
  })),
  on(updateScanDeviceData.answered, (state, { body: { data } }) => ({
    ...state,
    ...DONE,
    dataDevice: { Id: data.DeviceId, Name: data.DeviceName, JoinType: data.JoinType },
  })),
  on(bindAssetHierarchy.answered, state => ({ ...state, ...DONE, bindHierarchySuccessed: true })),
  on(addLogbookDevice.asked, state => ({ ...state, logbookRegSuccess: false, errorToast: null })),
  on(addLogbookDevice.answered, state => ({ ...state, ...DONE, logbookRegSuccess: true })),
  on(FAILURES, (_, action) => ({ ...INITIAL, hasAuth: false, ...meaningOf(action) })),
  on(updateSpHttpInfo, (state, { data }) => ({
    ...state,
    ...DONE,
    ...(data.type === 'scan'
      ? { httpUri: data.data }
      : { httpUri: null, isLogbookUrlNotReg: false, logbookRegSuccess: false }),
  })),
  on(updateEntry, (state, { data: { isFromPanelAdd } }) => ({
    ...state,
    isFromPanelAdd,
    bindHierarchySuccessed: null,
  })),
  on([resetScanError, exitScan], () => INITIAL),
])

/** What was scanned, and what became of it. */
export const scan: Slice<State> = {
  reducer: commonReducer(
    lastAnswerOnly(LOOK_UPS, (state = INITIAL, action) =>
      reducer(state.nameExist ? { ...state, nameExist: false } : state, action),
    ),
    INITIAL,
  ),
  restateError: action => (isKind(action, ...FAILURES) && meaningOf(action) ? null : action.error),
}
