using System.Diagnostics.CodeAnalysis;

namespace Vyx2.Quests;

/// <summary>Shows how much the player has of the season's currency.</summary>
public interface ISpecialCurrencyBarController
{
    void ShowActiveSpecialResourceBar();

    /// <summary>Without a season there is nothing to show.</summary>
    void SpawnBar(Transform parent, string templateAddress);

    /// <summary>Where what the player finds of the currency flies; false while no bar is there.</summary>
    bool TryGetBarLocation(string enabledSeasonalCurrencyName, [NotNullWhen(true)] out Transform? location);
}
