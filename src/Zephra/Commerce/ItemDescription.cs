namespace Zephra.Commerce;

/// <summary>What an item is, whoever sells or owns it.</summary>
public sealed class ItemDescription
{
    public string? Id { get; init; }

    public ItemAdditionalData? AdditionalData { get; init; }
}
