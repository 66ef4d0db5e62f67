using System.Diagnostics.CodeAnalysis;

namespace Vyx2.Quests;

public sealed class SeasonalCurrencyConfig : ConfigAsset
{
    /// <summary>The currencies by their names in the wallet. If several are active at the same time, the first one is used.</summary>
    public Dictionary<string, CurrencyDefinition> Entries { get; set; } = [];

    public IReadOnlyCollection<string> GetKnownCurrencies() => Entries.Keys;

    public bool TryGetCurrencyDefinition(string currencyName, [NotNullWhen(true)] out CurrencyDefinition? currencyDefinition) =>
        Entries.TryGetValue(currencyName, out currencyDefinition);

    public bool TryGetEnabledCurrency([NotNullWhen(true)] out string? currencyName, [NotNullWhen(true)] out CurrencyDefinition? definition)
    {
        (currencyName, definition) = Entries.FirstOrDefault(entry => entry.Value.IsEnabledAt(CurrentServerTime.LocalNow));
        return currencyName is not null && definition is not null;
    }
}
