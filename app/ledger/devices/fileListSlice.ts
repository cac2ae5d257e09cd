/*
 * Holds the pictures of a device, the progress of a file's deletion and the state of the picture
 * preview, under 'fileList' in the store. An answered file request replaces the pictures as a
 * whole, and the two preview and clear events change the state without a request. A successful
 * deletion changes its status alone; the pictures stay until they are loaded again or cleared.
 */
import { isRecord } from '@/app/core/common/json'
import { payloadOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { event, loads, writes } from '@/app/core/common/requests'
import { commonReducer } from '@/app/core/common/slices'
import { RequestStatus } from '@/app/core/net/networkClient'

/**
 * The three action types of a request, in the order asked, answered, failed; 'X' gives X_Request,
 * X_Success and X_Error.
 */
const typesOf = (name: string) => [`${name}_Request`, `${name}_Success`, `${name}_Error`] as const

export const getDeviceFileList = loads(typesOf('Images_Get_Device_File_List'), (serviceId: Id) => ({
  url: '/kiba-bff/bff/ledger/rest/getDeviceFileList',
  body: { serviceId },
}))
export const fileListDelete = writes(typesOf('FileList_Remove_FileWithId'), (id: Id) => ({
  url: '/kiba-bff/bff/ledger/rest/fileDelete',
  body: { id },
}))

type Preview = { readonly visible: boolean; readonly index: number }
export const filePreviewVisible = event<Preview>('FileList_Preview_Visible')
export const fileDestroyClear = event('FileList_Destroy_Clear')

export type FileListState = {
  readonly images: readonly unknown[]
  readonly fileListDeleteRequestStatus: (typeof RequestStatus)[keyof typeof RequestStatus]
  readonly previewVisible: Preview
}

const EMPTY: FileListState = {
  images: [],
  fileListDeleteRequestStatus: 'initial',
  previewVisible: { visible: false, index: 0 },
}

const reducer = reducerOf(EMPTY, (on, follow) => [
  on(getDeviceFileList.answered, (state, action) => {
    const answer = payloadOf(action)
    // An answer that is no record, or whose imageList is no array, empties the pictures, so that
    // readers can rely on an array.
    const images = isRecord(answer) ? answer.imageList : undefined
    return { ...state, images: Array.isArray(images) ? images : [] }
  }),
  follow(fileListDelete, 'fileListDeleteRequestStatus', ['loading', 'success', 'error']),
  on(filePreviewVisible, (state, { data }) => ({ ...state, previewVisible: data })),
  on(fileDestroyClear, state => ({
    ...state,
    images: [],
    fileListDeleteRequestStatus: 'initial',
  })),
])

/** The pictures of a device, and how the deletion of one stands. */
export const selectFiles = joinStore('fileList', { reducer: commonReducer(reducer, EMPTY) })
