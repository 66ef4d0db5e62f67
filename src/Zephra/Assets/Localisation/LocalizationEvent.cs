namespace Zephra.Assets;

/// <summary>Asks for the texts of a country.</summary>
public sealed class LocalizationEvent(LocalizationEventType type, CountryModel model) : EventBase
{
    public LocalizationEventType Type { get; } = type;

    public CountryModel Model { get; } = model;
}
