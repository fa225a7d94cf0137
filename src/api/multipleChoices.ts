import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { recordOf, recordsOf, textOrEmpty } from '@/api/read'
import { requireData } from '@/api/requireData'

export interface Choice {
  label: string
  value: string | number
}

/** A list for the user to choose from, such as the reasons for a report. */
export interface MultipleChoiceList {
  title: string
  subtitle: string
  choices: Choice[]
}

/** `template` names the service's list: "multiple_report_comment" … */
export async function requestChoices(template: string) {
  const { data } = await requireData(Api.get(`api/settings/multiple-choices/${pathSegment(template)}`))
  return recordOf<MultipleChoiceList>(data, {
    title: textOrEmpty,
    subtitle: textOrEmpty,
    choices: (choices) => recordsOf<Choice>(choices, { label: textOrEmpty }),
  })
}
