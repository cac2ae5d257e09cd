import { isRefusal, isStored } from './uploadReply'

test.each([
  ['{"code":"0","data":"image-7"}', true, false],
  ['{"code":200,"error":null}', true, false],
  ['{"Result":{"ImageKey":"asset-7.jpg"},"Error":"0"}', true, false],
  ['{"retCode":"0000","retData":"image-7"}', true, false],
  ['image-7', true, false],
  ['{"code":"E0001"}', false, true],
  ['{"code":"E0001","data":""}', false, true],
  ['{"retCode":"9999","retMsg":"The storage is full."}', false, true],
  ['{"Result":false,"Error":"401"}', false, false],
  ['\n<!DOCTYPE html><title>Guest network</title>', false, false],
  ['', false, false],
])('the reply %s to an upload means stored: %s, refused: %s', (text, stored, refused) => {
  expect([isStored(text), isRefusal(200, text)]).toEqual([stored, refused])
})
