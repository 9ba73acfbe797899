import { Tabs } from '../../kit'
import { CLASS, GRADUATES, OWN, type Tab } from './useContestTables'

type Props = { selected: Tab; tabPressHandler: (tab: Tab) => void; leftText?: string; middleText?: string; rightText?: string }

/** Chooses among the tables of a contest. The graduates stand in the middle. */
export function ContestTabs({ selected, tabPressHandler, leftText, middleText, rightText }: Props) {
  const tabs = [
    { tab: OWN, text: leftText || 'Global Competition' },
    { tab: GRADUATES, text: middleText || 'Class Competition' },
    { tab: CLASS, text: rightText || 'Class Competition' },
  ] as const
  return <Tabs tabs={tabs} selected={tabs.findIndex(({ tab }) => tab === selected)} onSelect={place => tabPressHandler(tabs[place]!.tab)} />
}
