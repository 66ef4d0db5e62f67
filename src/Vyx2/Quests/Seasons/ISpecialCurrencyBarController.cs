using System.Diagnostics.CodeAnalysis;

namespace Vyx2.Quests;

/// <summary>Shows the player's balance of the seasonal currency.</summary>
public interface ISpecialCurrencyBarController
{
    void ShowActiveSpecialResourceBar();

    /// <summary>Adds a bar with the balance below a parent object. Does nothing if no seasonal currency is active.</summary>
    void SpawnBar(Transform parent, string templateAddress);

    /// <summary>Finds the place to which collected currency flies. Returns false if the bar is not visible.</summary>
    bool TryGetBarLocation(string enabledSeasonalCurrencyName, [NotNullWhen(true)] out Transform? location);
}
