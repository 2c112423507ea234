package com.selvar.webdata

import android.webkit.CookieManager
import android.webkit.WebStorage
import android.webkit.WebView
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WebDataModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebData")

    AsyncFunction("clear") {
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies { cookies.flush() }
      WebStorage.getInstance().deleteAllData()
      // All web views share one cache, but only a web view can empty it.
      appContext.reactContext?.let { context ->
        val view = WebView(context)
        view.clearCache(true)
        view.destroy()
      }
      return@AsyncFunction true
    }.runOnQueue(Queues.MAIN)
  }
}
