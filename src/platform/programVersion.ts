import * as Application from 'expo-application'
import Constants from 'expo-constants'

/** Version and build number of the installed program; a page in the browser has those of its build. */
export const programVersion = (): { version: string; buildNumber: string } => ({
  version: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildNumber: Application.nativeBuildVersion ?? String(Constants.expoConfig?.extra?.buildNumber ?? ''),
})
