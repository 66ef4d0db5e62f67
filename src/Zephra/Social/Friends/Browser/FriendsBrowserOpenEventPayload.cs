namespace Zephra.Social;

public sealed class FriendsBrowserOpenEventPayload(string browserConfigAddressName, string selectedCategory, string selectedSubcategory, object? providerData = null)
{
    /// <summary>The tab in which the player looks for new friends.</summary>
    public static FriendsBrowserOpenEventPayload Search => new("Friend Browser Config Base", "search", "");

    public string BrowserConfigAddressName { get; set; } = browserConfigAddressName;

    /// <summary>The tab to open, given by its content type.</summary>
    public string SelectedCategory { get; } = selectedCategory;

    /// <summary>The list to open within the tab, given by the class name of its data provider.</summary>
    public string SelectedSubcategory { get; } = selectedSubcategory;

    public object? ProviderData { get; } = providerData;
}
