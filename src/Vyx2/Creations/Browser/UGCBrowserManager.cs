using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>Opens the browser for what players have made, and remembers which one brought a player into an editor.</summary>
public sealed class UGCBrowserManager
{
    private const string NormalConfig = "ugc_browser_config";
    private const string ProfileConfig = "ugc_browser_config_specific_profile";
    private const string LinkConfig = "UgcLinkBrowserConfig";

    private static readonly StaticState<UGCBrowserManager> Current = new(() => new UGCBrowserManager());

    private UgcBrowserOpenEventPayload? lastUgcBrowserOpenEventPayload;

    public static UGCBrowserManager Instance => Current.Value;

    public void OpenNormalUGCBrowser(string category, string subcategory) => Open(new(NormalConfig, category, subcategory, ProviderData: null));

    public void OpenForSpecificProfile(Profile profile) => Open(new(ProfileConfig, UGCTypeStrings.Looks, "BrowserDataProviderProfileUgc", profile.Id));

    /// <summary>Lets the player choose a creation for a link.</summary>
    public void OpenWidgetLinkUGCBrowser(string category, string subcategory) => Open(new(LinkConfig, category, subcategory, ProviderData: null));

    /// <param name="ugcType">The kind of creations.</param>
    /// <param name="payload">What the list has to know of the competition.</param>
    public void OpenSubmitToCompetitionBrowser(string ugcType, object payload) =>
        Open(new($"submit_{ugcType.ToLowerInvariant()}_browser_config", ugcType, "BrowserDataProviderMyUgc", payload));

    public void OpenCompetitionSubmissionsBrowser(string ugcType, string competitionId) =>
        Open(new($"all_submitted_{ugcType.ToLowerInvariant()}_browser_config", ugcType, "All", competitionId));

    public void Open(UgcBrowserOpenEventPayload payload)
    {
        // What he looks at while he edits has not led him to the editor.
        if (UGCElementsEditor.EditorInstance is null)
            lastUgcBrowserOpenEventPayload = payload;
        EventBus.Instance.Publish(new UgcBrowserOpenEvent(payload));
    }

    /// <summary>Brings the player back to the browser that he came from.</summary>
    public void OpenLastBrowser(string category, string subcategory)
    {
        if (lastUgcBrowserOpenEventPayload is not { } last)
        {
            OpenNormalUGCBrowser(category, subcategory);
            return;
        }

        UgcBrowserOpenEventPayload payload = new(last.UgcBrowserConfigAddressName, category, subcategory, last.ProviderData);
        EventBus.Instance.Publish(new UGCBrowserEvent(UGCBrowserEvent.EventType.BrowserReopened, payload));
        Open(payload);
    }

    public void ClearHistory() => lastUgcBrowserOpenEventPayload = null;
}
