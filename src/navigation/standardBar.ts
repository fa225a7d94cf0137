import type { NavbarLook } from './SceneRoute'

/** Black on white, without a left button. */
export const plainBar: NavbarLook & { showHeader: true } = {
  showHeader: true,
  colorNavbar: ['white', 'white'],
  iconColor: 'black',
}

/** The look of most bars: black on white, with a back button. */
export const standardBar = {
  ...plainBar,
  leftAction: { icon: 'back', action: (scene) => scene.leave() },
} satisfies NavbarLook
