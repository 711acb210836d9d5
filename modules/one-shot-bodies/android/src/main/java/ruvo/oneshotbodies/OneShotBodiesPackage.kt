package ruvo.oneshotbodies

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.NetworkingModule
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import okhttp3.ConnectionPool
import okhttp3.Interceptor
import okhttp3.RequestBody
import okio.BufferedSink

/**
 * When a connection breaks before the answer, OkHttp sends the request again by itself, and a payment would be made
 * twice. It never repeats a body that can be written only once.
 */
class OneShotBodiesPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context) = listOf(
    object : ApplicationLifecycleListener {
      // Runs before any JavaScript does. React Native has room for one custom builder, and no library sets it.
      override fun onCreate(application: Application) =
        NetworkingModule.setCustomClientBuilder { it.connectionPool(connections).addInterceptor(sendBodyOnce) }
    }
  )
}

private val connections = ConnectionPool()

private val sendBodyOnce = Interceptor { chain ->
  val request = chain.request()
  val body = request.body ?: return@Interceptor chain.proceed(request)
  // The server may have closed an idle connection, and a request that is sent on it now fails instead of being repeated.
  connections.evictAll()
  chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
