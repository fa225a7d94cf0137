import { isPage, mayOpen } from './addresses'

test.each([
  ['https://example.com/a?b=c', true, true],
  ['HTTP://example.com', true, true],
  ['mailto:help@example.com', false, true],
  ['market://details?id=com.example', false, true],
  ['javascript:alert(1)', false, false],
  [' JavaScript:alert(1)', false, false],
  ['java\nscript:alert(1)', false, false],
  ['\u0001javascript:alert(1)', false, false],
  ['data:text/html,<script>alert(1)</script>', false, false],
  ['file:///data/user/0/app/databases/store', false, false],
  ['intent://x#Intent;scheme=http;end', false, false],
  ['/relative', false, false],
  ['', false, false],
])('%j: shown as a page %s, opened outside %s', (address, page, outside) => {
  expect([isPage(address), mayOpen(address)]).toEqual([page, outside])
})
