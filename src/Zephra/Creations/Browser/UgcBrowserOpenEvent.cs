namespace Zephra.Creations;

public enum CreateUgcButtonVisibility
{
    Default = 0,
    Show = 1,
    Hide = 2,
}

/// <summary>Asks for a list of creations.</summary>
public sealed class UgcBrowserOpenEvent(UgcBrowserOpenEventPayload payload) : EventBase
{
    public UgcBrowserOpenEventPayload Payload { get; } = payload;
}

/// <param name="ConfigAddress">The settings of the list.</param>
/// <param name="SelectedCategory">The tab that is open at first.</param>
/// <param name="SelectedSubcategory">The tab below it.</param>
/// <param name="ProviderData">What the list needs to know, such as whose creations it shows.</param>
/// <param name="CreateButton">Whether the player can make one of his own from there.</param>
public sealed record UgcBrowserOpenEventPayload(
    string ConfigAddress,
    string SelectedCategory,
    string SelectedSubcategory,
    object? ProviderData,
    CreateUgcButtonVisibility CreateButton = CreateUgcButtonVisibility.Default);
