namespace Zephra.Account;

/// <summary>Names the player's <see cref="CountryModel"/> among the shared values.</summary>
public sealed class CurrentCountryModel
{
    private CurrentCountryModel()
    {
    }

    /// <summary>Moves to the backend of a country and makes it the player's.</summary>
    public static async Task Set(CountryModel flagModel, CancellationToken token)
    {
        await SwitchDiscoveryService.SwitchToCorrectDisco(flagModel, token);
        Managers.GlobalValuesManager.Set<CurrentCountryModel>(flagModel);
    }
}
