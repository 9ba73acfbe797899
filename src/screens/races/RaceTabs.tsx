import { Tabs } from '../../kit'

export const dashTabs = { results: 0, observers: 1, vocabulary: 2 } as const
const tabs = [{ text: 'Results' }, { text: 'Observers' }, { text: 'Vocabulary' }]

type Props = { tabIndex: number; setTabIndex: (index: number) => void }

export const RaceTabs = ({ tabIndex, setTabIndex }: Props) => <Tabs tabs={tabs} selected={tabIndex} onSelect={setTabIndex} height={7} />
