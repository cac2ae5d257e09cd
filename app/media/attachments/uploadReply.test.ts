import { isStored } from './uploadReply'

test.each([
  ['{"code":"0","data":"image-7"}', true],
  ['{"code":200,"error":null}', true],
  ['{"Result":{"ImageKey":"asset-7.jpg"},"Error":"0"}', true],
  ['{"retCode":"0000","retData":"image-7"}', true],
  ['image-7', true],
  ['{"code":"E0001"}', false],
  ['{"code":"E0001","data":""}', false],
  ['{"retCode":"9999","retMsg":"The storage is full."}', false],
  ['{"Result":false,"Error":"401"}', false],
  ['\n<!DOCTYPE html><title>Guest network</title>', false],
  ['', false],
])('the reply %s to an upload means stored: %s', (text, stored) => {
  expect(isStored(text)).toBe(stored)
})
