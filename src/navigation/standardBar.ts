import type { NavbarLook } from './SceneRoute'

/** The look that most bars share, without a left button. */
export const plainBar: NavbarLook & { showHeader: true } = {
  showHeader: true,
  colorNavbar: ['white', 'white'],
  iconColor: 'black',
}

/** The look that most bars share: black on white, with a button that goes back. */
export const standardBar = {
  ...plainBar,
  leftAction: { icon: 'back', action: (scene) => scene.leave() },
} satisfies NavbarLook
