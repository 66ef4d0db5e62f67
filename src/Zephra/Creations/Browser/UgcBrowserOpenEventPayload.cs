namespace Zephra.Creations;

/// <param name="UgcBrowserConfigAddressName">The settings of the list.</param>
/// <param name="SelectedCategory">The tab that is open at first.</param>
/// <param name="SelectedSubcategory">The tab below it.</param>
/// <param name="ProviderData">What the list needs to know, such as whose creations it shows.</param>
/// <param name="CreateUgcButtonVisibility">Whether the player can make one of his own from there.</param>
public sealed record UgcBrowserOpenEventPayload(
    string UgcBrowserConfigAddressName,
    string SelectedCategory,
    string SelectedSubcategory,
    object? ProviderData = null,
    CreateUgcButtonVisibility CreateUgcButtonVisibility = CreateUgcButtonVisibility.Default);
