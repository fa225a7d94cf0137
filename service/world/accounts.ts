export interface LinkedNetwork {
  username: string
  picture: string
}

/** One user's account as the service keeps it; the endpoints decide what the app sees of it. */
export interface Account {
  id: number
  email: string
  password: string
  name: string
  /** Address of the picture. */
  picture: string
  /** 0 wood, 1 bronze, 2 silver, 3 gold */
  level: number
  quality: number
  /** 2 is an administrator. */
  type: number
  /** How the account was made: "email", "fb", "apple" or "ig". */
  method: string
  /** What the other side of a social sign-in calls this user. */
  socialId: string | null
  city: string
  birthday: string | null
  gender: string | null
  state: 'active' | 'banned' | 'deleted' | 'pendingDelete'
  /** "YYYY-MM-DD HH:mm:ss" */
  deleteRequestedAt: string | null
  termsAccepted: boolean
  registrationCompleted: boolean
  isActive: boolean
  isBeta: boolean
  emailConfirmed: boolean
  phone: string | null
  credits: number
  tokens: number
  loginStreak: number
  canCreateCampaigns: boolean
  photoPermission: boolean
  facebook: LinkedNetwork | null
  instagram: LinkedNetwork | null
  locales: string[]
  invitationCode: string
  invitedBy: string | null
  /** Trophies that the next status check reports. */
  newBadges: unknown[]
  unread: number
  /** Push tokens of the devices on which this user is signed in. */
  deviceTokens: string[]
}

let lastId = 5000

export function anAccount(fields: Partial<Account> = {}): Account {
  const id = fields.id ?? ++lastId
  return {
    id,
    email: `user${id}@example.com`,
    password: 'Demo123!',
    name: `user${id}`,
    picture: '',
    level: 1,
    quality: 60,
    type: 1,
    method: 'email',
    socialId: null,
    city: 'Bologna',
    birthday: '1994-05-17',
    gender: 'f',
    state: 'active',
    deleteRequestedAt: null,
    termsAccepted: true,
    registrationCompleted: true,
    isActive: true,
    isBeta: true,
    emailConfirmed: true,
    phone: null,
    credits: 500,
    tokens: 12,
    loginStreak: 1,
    canCreateCampaigns: true,
    photoPermission: true,
    facebook: null,
    instagram: null,
    locales: ['en'],
    invitationCode: `FRIEND${id}`,
    invitedBy: null,
    newBadges: [],
    unread: 0,
    deviceTokens: [],
    ...fields,
  }
}
