/*
 * Checks three pure helpers of the developer area without a page or a backend: the merging of
 * described operations with call counts, the pattern for endpoint addresses and the reading of an
 * authorization query.
 */
import { expect, it } from 'vitest'
import { isEndpoint } from './api-access/endpoint'
import { authorizationRequest } from './authorization/request'
import { usageByOperation } from './usage'

it('lists what the API offers, then what was called besides, with the calls of each', () => {
  const list = usageByOperation({
    apiServerResponse: [
      { methodType: 'GET', path: '/a', summary: 'Old' },
      { methodType: 'GET', path: '/b' },
      { methodType: 'GET', path: '/a', summary: 'New' },
    ],
    routeWiseHitData: [
      { methodType: 'POST', path: '/a', count: 1 },
      { methodType: 'GET', path: '/a', count: 5 },
    ],
  })
  // GET /a is described twice: it keeps its first place, as a Map does when a key is set again,
  // but takes the later summary. POST /a is another key, since the method is part of it.
  expect(list).toEqual([
    { methodType: 'GET', path: '/a', summary: 'New', count: 5 },
    { methodType: 'GET', path: '/b' },
    { methodType: 'POST', path: '/a', count: 1 },
  ])
  expect(usageByOperation({})).toEqual([])
})

// The pattern wants a last word of two to five letters, which rules out both 'museum' and the IP
// address. A hyphen must be followed by a letter or digit, and a query needs a slash before it.
it.each([
  ['https://www.farm-hooks.example.com:8080/in?x=1', true],
  ['https://farm.in', true],
  ['http://farm.in', false],
  ['https://Farm.in', false],
  ['https://farm.museum', false],
  ['https://10.0.0.1', false],
  ['https://farm--hook.in', false],
  ['https://farm.in?x=1', false],
  [' https://farm.in', false],
])('takes %s as an endpoint: %s', (address, taken) => expect(isEndpoint(address)).toBe(taken))

it('hands on what an application asked for, the last of what it repeats', () => {
  // The encoded ampersand is decoded after the split, so it stays within `state`. What is missing
  // comes out as empty text, and `scope` is not passed on.
  expect(authorizationRequest('?client_id=a&state=1%262&client_id=b&scope=x')).toEqual({
    client_id: 'b',
    redirect_uri: '',
    state: '1&2',
  })
})
