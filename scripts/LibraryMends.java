import android.content.Context;
import com.facebook.react.internal.featureflags.ReactNativeFeatureFlags;
import com.facebook.react.internal.featureflags.ReactNativeNewArchitectureFeatureFlagsDefaults;
import com.facebook.react.modules.network.OkHttpClientProvider;
import java.io.File;
import java.io.IOException;
import okhttp3.Cache;
import okhttp3.ConnectionPool;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okio.BufferedSink;

/** What the libraries of the Android app would do wrong, put right before the client runs. */
final class LibraryMends {
  /** Marks what must not be stored twice. It stays on the phone. */
  private static final String SEND_ONCE = "Send-Once";

  private LibraryMends() {}

  static void apply(Context context) {
    sendMarkedRequestsOnce(context);
    leaveFocusToTheSystem();
  }

  /**
   * When a connection breaks before the answer is there, as on the way out of a shop's WLAN, OkHttp sends the request again
   * without a word (#2394, #8587), and the service stores an order twice.
   */
  private static void sendMarkedRequestsOnce(Context context) {
    // The size and place that React Native gives it where nobody sets a factory.
    Cache cache = new Cache(new File(context.getCacheDir(), "http-cache"), 10 * 1024 * 1024);
    OkHttpClientProvider.setOkHttpClientFactory(
        () -> {
          ConnectionPool connections = new ConnectionPool();
          return OkHttpClientProvider.createClientBuilder()
              .cache(cache)
              .connectionPool(connections)
              .addInterceptor(chain -> sendOnceIfMarked(chain, connections))
              .build();
        });
  }

  private static Response sendOnceIfMarked(Interceptor.Chain chain, ConnectionPool connections)
      throws IOException {
    Request request = chain.request();
    RequestBody body = request.body();
    if (request.header(SEND_ONCE) == null || body == null) return chain.proceed(request);
    // Mobile networks forget connections that rest: the only try must not meet one of them.
    connections.evictAll();
    return chain.proceed(
        request.newBuilder().removeHeader(SEND_ONCE).method(request.method(), once(body)).build());
  }

  private static RequestBody once(RequestBody body) {
    return new RequestBody() {
      @Override
      public MediaType contentType() {
        return body.contentType();
      }

      @Override
      public long contentLength() throws IOException {
        return body.contentLength();
      }

      @Override
      public void writeTo(BufferedSink sink) throws IOException {
        body.writeTo(sink);
      }

      @Override
      public boolean isOneShot() {
        return true;
      }
    };
  }

  /**
   * When a field in a scrolling form gets the keyboard, React Native 0.86 searches for its neighbours among elements that
   * another thread may be freeing, which ends the app (#57951, #53046).
   */
  private static void leaveFocusToTheSystem() {
    ReactNativeFeatureFlags.dangerouslyForceOverride(
        new ReactNativeNewArchitectureFeatureFlagsDefaults() {
          @Override
          public boolean enableCustomFocusSearchOnClippedElementsAndroid() {
            return false;
          }
        });
  }
}
