import { type Answer, network } from '@testing/network'
import { File, Paths } from 'expo-file-system'
import { setEnvironment } from '@/core/AppConstants'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { isAlreadyHandled } from '@/navigation/message'
import { device } from '@/platform/device'
import { type AccountAnswer, Api, ApiError, gotNoReply } from './Api'

const answers: AccountAnswer[] = []
Api.setAnswerHandler((answer) => answers.push(answer))

beforeEach(() => {
  answers.length = 0
  Api.API_TOKEN = 'token'
})

const sentQuery = async (path: string, params: Record<string, unknown>) => {
  await Api.post(path, params)
  return network.sent[0]?.query
}

test('parameters travel in the query: null ones not, empty texts, lists and records do', async () => {
  const params = {
    id: 5,
    shuffle: true,
    absent: undefined,
    none: null,
    empty: '',
    text: 'a&b=ü/?',
    tags: ['x', 'y'],
    interests: [{ value: 1, label: null }, { value: 2 }],
    place: { city: 'Rome' },
  }
  expect(await sentQuery('/api/v5/save?photo_id=7', params)).toEqual([
    ['photo_id', '7'],
    ['id', '5'],
    ['shuffle', 'true'],
    ['empty', ''],
    ['text', 'a&b=ü/?'],
    ['tags[]', 'x'],
    ['tags[]', 'y'],
    ['interests[0][value]', '1'],
    ['interests[1][value]', '2'],
    ['place[city]', 'Rome'],
  ])
  expect(network.sent[0]).toMatchObject({ path: 'api/v5/save', body: null, timeout: 60000 })
})

test('a call uses the token and the service’s address of the moment when it starts', async () => {
  const call = Api.get('api/one', {}, 0)
  Api.API_TOKEN = null
  setEnvironment('http://other.example/beta/')
  await Promise.all([call, Api.get('/api/two')])
  setEnvironment('http://127.0.0.1:8787/')
  const [one, two] = network.sent
  expect(one).toMatchObject({ path: 'api/one', timeout: 0, headers: { Authorization: 'Bearer token' } })
  expect(two?.path).toBe('beta/api/two')
  expect(two?.headers.Authorization).toBeUndefined()
  expect(two?.headers['QVT-Version-App']).toMatch(/^device-type=(ios|android);app-version=.*;bundle-version=0;pr=\d/)
})

function aFile(name: string) {
  const file = new File(Paths.cache, name)
  file.write('content')
  return file.uri
}

test.each([
  [true, 'clip-1.mp4', { name: 'clip-1.mp4', type: 'video/mp4' }],
  [false, 'pic.png', { name: 'photo.jpg', type: 'image/jpg' }],
])('an upload (video: %s) sends its file as one part and reports its progress', async (isVideo, name, part) => {
  const photo = aFile(name)
  const progress = jest.fn()
  const append = jest.spyOn(FormData.prototype, 'append')
  await Api.post('api/v5/postPhoto', { photo, isVideo }, 5000, { onUploadProgress: progress }, { ignored: 1 })
  expect(append.mock.calls).toEqual([['photo', { uri: photo, ...part }]])
  expect(network.sent[0]?.body).toBeInstanceOf(FormData)
  expect(network.sent[0]?.query).toContainEqual(['photo', photo])
  expect(network.sent[0]?.headers).toEqual({ Authorization: 'Bearer token', 'QVT-Version-App': expect.any(String) })
  expect(progress).toHaveBeenCalledWith({ loaded: 10, total: 10 })
  append.mockRestore()
})

test.each([true, false])('an upload (video: %s) whose file is gone fails without a request', async (isVideo) => {
  const upload = Api.post('api/v5/postPhoto', { photo: 'file:///gone.mp4', isVideo })
  await expect(upload).rejects.toMatchObject({ reason: Api.REASON_TRANSPORT_ERROR, status: null })
  expect(network.sent).toEqual([])
})

const failures: [Answer, object][] = [
  [
    { status: 400, body: { data: ['key'] } },
    { reason: Api.REASON_REQUEST_ERROR, error: { data: ['key'] }, status: 400 },
  ],
  [
    { status: 409, body: 'text' },
    { reason: Api.REASON_REQUEST_ERROR, error: {}, status: 409 },
  ],
  [
    { status: 503, body: { message: 'busy' } },
    { reason: Api.REASON_SERVER_ERROR, error: { message: 'busy' }, status: 503 },
  ],
  ['timeout', { reason: Api.REASON_CONN_ABORTED, status: null }],
  ['offline', { reason: Api.REASON_TRANSPORT_ERROR, status: null }],
]

test.each(failures)('%j rejects with an error that contains nothing of the request', async (answer, failure) => {
  network.plan({ 'api/x': answer })
  const error = await Api.get('api/x', { password: 'secret' }).catch((reason) => reason)
  expect(error).toMatchObject(failure)
  expect(JSON.stringify(error)).not.toMatch(/secret|api\/x|token/)
})

const withoutTimeout = failures.filter(([answer]) => answer !== 'timeout')
test.each(withoutTimeout)('%j to a video’s upload rejects like any other call', async (answer, failure) => {
  network.plan({ 'api/v5/postPhoto': answer })
  const params = { photo: aFile('clip.mp4'), isVideo: true }
  const error = await Api.post('api/v5/postPhoto', params).catch((reason) => reason)
  expect(error).toMatchObject(failure)
  expect(JSON.stringify(error)).not.toMatch(/clip|postPhoto|token/)
  expect(answers).toEqual(error.status ? [{ status: error.status, body: error.error }] : [])
})

test.each([true, false])(
  'an upload (video: %s) may take long, but ends when nothing moves for the length of its time-out',
  async (isVideo) => {
    jest.useFakeTimers()
    network.plan({ 'api/v5/postPhoto': 'hold' })
    const params = { photo: aFile('clip.mp4'), isVideo }
    const hasFailed = jest.fn()
    const upload = Api.post('api/v5/postPhoto', params, 30_000, { onUploadProgress() {} }).catch(hasFailed)
    for (const loaded of [1, 2, 3]) {
      await jest.advanceTimersByTimeAsync(20_000)
      network.sent[0]?.progress(loaded)
    }
    // Android's own time-out covers the whole call.
    if (device.os === 'android') expect(network.sent[0]?.timeout).toBeGreaterThan(60 * 60_000)
    await jest.advanceTimersByTimeAsync(29_000)
    expect(hasFailed).not.toHaveBeenCalled()
    await jest.advanceTimersByTimeAsync(1_000)
    await upload
    expect(hasFailed).toHaveBeenCalledWith(expect.objectContaining({ reason: Api.REASON_CONN_ABORTED, status: null }))
    jest.useRealTimers()
  },
)

test.each([200, 304, 600])('status %i is a success', async (status) => {
  network.plan({ 'api/x': { status, body: { data: 1 } } })
  await expect(Api.get('api/x')).resolves.toEqual({ data: 1 })
})

test.each([200, 401, 404])('a hotspot’s page with status %i is no answer, and signs nobody out', async (status) => {
  network.plan({ 'api/x': { status, body: '\n<!doctype html><title>Welcome to our network</title>' } })
  await expect(Api.get('api/x')).rejects.toMatchObject({ reason: Api.REASON_TRANSPORT_ERROR, status: null })
  expect(answers).toEqual([])
})

test('a reply’s texts for users are strings or absent, and "null" is an empty record', async () => {
  network.plan({
    'api/null': { body: 'null' },
    'api/odd': { status: 400, body: { message: { text: 'No' }, title: 7 } },
  })
  await expect(Api.get('api/null')).resolves.toEqual({})
  await expect(Api.get('api/odd')).rejects.toMatchObject({ error: {} })
})

test('a refusal of a token that is no longer in use only rejects its call', async () => {
  network.plan({ 'api/late': 'hold', 'api/now': { status: 401, body: {} } })
  const late = Api.get('api/late')
  Api.API_TOKEN = 'next session'
  network.sent[0]?.answer({ status: 401, body: { type: 'Banned' } })
  await expect(late).rejects.toMatchObject({ status: 401 })
  expect(answers).toEqual([])

  await expect(Api.get('api/now')).rejects.toMatchObject({ status: 401 })
  expect(answers).toEqual([{ status: 401, body: {} }])
})

test.each([
  ['a conflict of the current user', 409, 'one', 1],
  ['a conflict of another user', 409, 'two', 0],
  ['a conflict of a guest before the sign-in', 409, null, 0],
  ['maintenance, in the answer to another user', 503, 'two', 1],
])('whether the answer handler is called: %s', async (_, status, asker, count) => {
  network.plan({ 'api/x': 'hold' })
  Api.API_TOKEN = asker
  const call = Api.get('api/x')
  Api.API_TOKEN = 'one'
  network.sent[0]?.answer({ status, body: {} })
  await expect(call).rejects.toMatchObject({ status })
  expect(answers).toHaveLength(count)
})

test.each([
  ['the same user', 1, {}, true],
  ['another user', 2, {}, false],
  ['another user, with `outlivesUser`', 2, { outlivesUser: true }, true],
])('an answer that arrives after the sign-in of %s', async (_, now, options, isAnswered) => {
  network.plan({ 'api/x': 'hold' })
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  const call = Api.post('api/x', {}, undefined, options)
  GlobalState.set({ [GLOBAL_USER_ID]: now })
  network.sent[0]?.answer({ body: { data: 1 } })
  if (isAnswered) return expect(call).resolves.toEqual({ data: 1 })
  const failure = await call.catch((thrown) => thrown)
  expect(failure).toBeInstanceOf(ApiError)
  expect(gotNoReply(failure)).toBe(false) // so it isn’t sent again
  expect(isAlreadyHandled(failure)).toBe(true)
})
