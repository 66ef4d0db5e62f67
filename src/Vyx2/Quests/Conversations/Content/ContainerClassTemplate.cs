namespace Vyx2.Quests;

/// <summary>A template that a page shows in a container of the layout.</summary>
[Authored]
public sealed class ContainerClassTemplate
{
    public string Container { get; set; } = "";

    public string Content { get; set; } = "";

    /// <summary>Name of a container that shows the player's balance of the seasonal currency. Empty for none.</summary>
    public string? CurrencyCounterContainer { get; set; }
}
