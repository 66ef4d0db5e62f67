namespace Vyx2.Quests;

/// <summary>A template that a page shows in a container of the layout.</summary>
[Authored]
public sealed class ContainerClassTemplate
{
    public string Container { get; set; } = "";

    public string Content { get; set; } = "";

    /// <summary>A container for the amount of the season's currency; none without a name.</summary>
    public string? CurrencyCounterContainer { get; set; }
}
