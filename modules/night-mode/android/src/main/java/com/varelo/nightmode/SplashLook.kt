package com.varelo.nightmode

import android.app.UiModeManager
import android.content.Context
import android.os.Build
import androidx.appcompat.app.AppCompatDelegate

/** The colour scheme of the next start's splash: "light", "dark" or "system". */
internal object SplashLook {
  private const val KEY = "look"

  /** Since Android 12 the system draws the splash before the app runs, and stores the app's night mode itself. */
  private val drawnBySystem = Build.VERSION.SDK_INT >= Build.VERSION_CODES.S

  fun keep(context: Context, look: String) {
    if (drawnBySystem) {
      context.getSystemService(UiModeManager::class.java).setApplicationNightMode(
        when (look) {
          "light" -> UiModeManager.MODE_NIGHT_NO
          "dark" -> UiModeManager.MODE_NIGHT_YES
          else -> UiModeManager.MODE_NIGHT_AUTO // leaves it to the device
        }
      )
    } else {
      store(context).edit().putString(KEY, look).apply()
    }
  }

  /** Call it before the first activity, which draws the splash on older systems. */
  fun restore(context: Context) {
    if (drawnBySystem) return
    AppCompatDelegate.setDefaultNightMode(
      when (store(context).getString(KEY, null)) {
        "light" -> AppCompatDelegate.MODE_NIGHT_NO
        "dark" -> AppCompatDelegate.MODE_NIGHT_YES
        else -> AppCompatDelegate.MODE_NIGHT_FOLLOW_SYSTEM
      }
    )
  }

  private fun store(context: Context) = context.getSharedPreferences("splash", Context.MODE_PRIVATE)
}
