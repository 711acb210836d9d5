import ExpoModulesCore
import WebKit

public class WebDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebData")

    AsyncFunction("clear") { (promise: Promise) in
      DispatchQueue.main.async {
        let types = WKWebsiteDataStore.allWebsiteDataTypes()
        WKWebsiteDataStore.default().removeData(ofTypes: types, modifiedSince: .distantPast) {
          promise.resolve(nil)
        }
      }
    }
  }
}
