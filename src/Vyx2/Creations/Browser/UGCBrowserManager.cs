using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>Opens the browser for players' creations, and remembers from which browser the player went into an editor.</summary>
public sealed class UGCBrowserManager
{
    private const string NormalConfig = "ugc_browser_config";
    private const string ProfileConfig = "ugc_browser_config_specific_profile";
    private const string LinkConfig = "UgcLinkBrowserConfig";

    private static readonly StaticState<UGCBrowserManager> Current = new(() => new UGCBrowserManager());

    private UgcBrowserOpenEventPayload? lastUgcBrowserOpenEventPayload;

    public static UGCBrowserManager Instance => Current.Value;

    /// <summary>Whether the player went into the editor to make an entry for a competition.</summary>
    public bool IsForCompetition => lastUgcBrowserOpenEventPayload?.ProviderData is CompetitionBrowserPayload;

    public void OpenNormalUGCBrowser(string category, string subcategory) => Open(new(NormalConfig, category, subcategory, ProviderData: null));

    /// <summary>Shows what a player has made.</summary>
    public void OpenForSpecificProfile(Profile profile) => Open(new(ProfileConfig, UGCTypeStrings.Looks, "BrowserDataProviderProfileUgc", profile.Id));

    /// <summary>Opens the browser in which the player chooses the creation that a link leads to.</summary>
    public void OpenWidgetLinkUGCBrowser(string category, string subcategory) => Open(new(LinkConfig, category, subcategory, ProviderData: null));

    /// <param name="ugcType">The kind of creations to list.</param>
    /// <param name="payload">Says for which competition the player chooses an entry.</param>
    public void OpenSubmitToCompetitionBrowser(string ugcType, object payload) =>
        Open(new($"submit_{ugcType.ToLowerInvariant()}_browser_config", ugcType, "BrowserDataProviderMyUgc", payload));

    public void OpenCompetitionSubmissionsBrowser(string ugcType, string competitionId) =>
        Open(new($"all_submitted_{ugcType.ToLowerInvariant()}_browser_config", ugcType, "All", competitionId));

    public void Open(UgcBrowserOpenEventPayload payload)
    {
        // A browser that is opened from within an editor is not the one from which the player came.
        if (UGCElementsEditor.EditorInstance is null)
            lastUgcBrowserOpenEventPayload = payload;
        EventBus.Instance.Publish(new UgcBrowserOpenEvent(payload));
    }

    /// <summary>Reopens the browser from which the player went into the editor.</summary>
    public void OpenLastBrowser(string category, string subcategory)
    {
        if (lastUgcBrowserOpenEventPayload is not { } last)
        {
            OpenNormalUGCBrowser(category, subcategory);
            return;
        }

        var payload = last with { SelectedCategory = category, SelectedSubcategory = subcategory };
        EventBus.Instance.Publish(new UGCBrowserEvent(UGCBrowserEvent.EventType.BrowserReopened, payload));
        Open(payload);
    }

    public void ClearHistory() => lastUgcBrowserOpenEventPayload = null;
}
