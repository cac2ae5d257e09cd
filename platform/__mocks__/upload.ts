import type { Upload, UploadReply } from '../upload'

export const uploadForm = jest.fn(async (_upload: Upload): Promise<UploadReply> => ({
  status: 200,
  text: '{}',
}))
