using Zephra.Account;

namespace Zephra.Assets;

/// <summary>Names the player's <see cref="CountryModel"/> among the shared values.</summary>
public sealed class CurrentCountryModel
{
    private CurrentCountryModel()
    {
    }

    /// <summary>Null before a country has been chosen or found.</summary>
    public static CountryModel? Value => Managers.GlobalValuesManager.Get<CurrentCountryModel, CountryModel>();

    public static CountryModel OrDefault => Value ?? CountryModel.GetDefaultCountryModel();

    /// <summary>Where the player has no country yet, the default one becomes his.</summary>
    public static CountryModel GetOrChooseDefault()
    {
        if (Value is null)
            EventBus.Instance.Publish(new CountryEvent(CountryEventType.UPDATE, OrDefault));
        return OrDefault;
    }

    /// <summary>Moves to the backend of a country and makes it the player's.</summary>
    public static async Task Set(CountryModel flagModel, CancellationToken token)
    {
        await SwitchDiscoveryService.SwitchToCorrectDisco(flagModel, token);
        token.ThrowIfCancellationRequested();
        Managers.GlobalValuesManager.Set<CurrentCountryModel>(flagModel);
    }
}
