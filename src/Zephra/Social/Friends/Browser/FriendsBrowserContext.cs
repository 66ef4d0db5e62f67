/*
 * Carries what the friends browser opens with: configuration, tab, list and provider data.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed record FriendsBrowserContext(string BrowserType, BrowserConfigBase? Config, string SelectedCategory, string SelectedSubcategory, object? ProviderData)
    : IBrowserContext;
