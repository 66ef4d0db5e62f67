namespace Zephra.Creations;

/// <param name="UgcBrowserConfigAddressName">The asset key of the browser's settings.</param>
/// <param name="SelectedCategory">The tab that is open at first.</param>
/// <param name="SelectedSubcategory">The tab of the second row that is open at first.</param>
/// <param name="ProviderData">What the list needs to know, such as whose creations it shows.</param>
/// <param name="CreateUgcButtonVisibility">Whether there is a button to make a creation.</param>
public sealed record UgcBrowserOpenEventPayload(
    string UgcBrowserConfigAddressName,
    string SelectedCategory,
    string SelectedSubcategory,
    object? ProviderData = null,
    CreateUgcButtonVisibility CreateUgcButtonVisibility = CreateUgcButtonVisibility.Default);
