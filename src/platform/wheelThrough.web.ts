import type { WheelEvent } from 'react'

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY)

export const wheelThrough = {
  onWheel({ currentTarget, clientX, clientY, deltaY }: WheelEvent) {
    const below = document.elementsFromPoint(clientX, clientY).filter((element) => !currentTarget.contains(element))
    below.find(scrolls)?.scrollBy(0, deltaY)
  },
}
