import { Fragment } from 'react'
import { CardPlaceholder } from '../CardPlaceholder'
import { FeedSeparator } from '../FeedSeparator'

/** Shown until the first photos are loaded. */
export const FeedPlaceholder = () =>
  [0, 1, 2].map((place) => (
    <Fragment key={place}>
      <CardPlaceholder />
      <FeedSeparator />
    </Fragment>
  ))
