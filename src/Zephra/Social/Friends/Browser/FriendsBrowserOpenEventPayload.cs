namespace Zephra.Social;

public sealed class FriendsBrowserOpenEventPayload(string browserConfigAddressName, string selectedCategory, string selectedSubcategory, object? providerData = null)
{
    public string BrowserConfigAddressName { get; set; } = browserConfigAddressName;

    /// <summary>The content type of a tab.</summary>
    public string SelectedCategory { get; } = selectedCategory;

    /// <summary>The name of a data provider.</summary>
    public string SelectedSubcategory { get; } = selectedSubcategory;

    public object? ProviderData { get; } = providerData;
}
