using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>Opens the browser for what players have made.</summary>
public sealed class UGCBrowserManager
{
    private static readonly StaticState<UGCBrowserManager> Current = new(() => new UGCBrowserManager());

    public static UGCBrowserManager Instance => Current.Value;

    public void OpenNormalUGCBrowser(string category, string subcategory) =>
        EventBus.Instance.Publish(new UgcBrowserOpenEvent(new UgcBrowserOpenEventPayload("ugc_browser_config", category, subcategory, ProviderData: null)));

    public void OpenForSpecificProfile(Profile profile) =>
        EventBus.Instance.Publish(new UgcBrowserOpenEvent(new UgcBrowserOpenEventPayload("ugc_browser_config_specific_profile", "Looks", "BrowserDataProviderProfileUgc", profile.Id)));
}
