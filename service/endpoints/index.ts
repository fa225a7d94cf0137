// One line per area; a new file's routes exist once it is named here.
import './session.ts'
