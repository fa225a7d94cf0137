import { route } from '../routes.ts'

route('GET', '/api/v5/checkApplicationStatus', () => ({}))
