package com.varelo.nightmode

import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class NightModeModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("NightMode")

    AsyncFunction("persistNightMode") { preference: String ->
      SplashLook.keep(appContext.reactContext ?: throw Exceptions.ReactContextLost(), preference)
    }
  }
}
