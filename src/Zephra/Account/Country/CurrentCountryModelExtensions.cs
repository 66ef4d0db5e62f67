using Zephra.Assets;

namespace Zephra.Account;

/// <summary>Changes of the player's country, which move the program to another backend.</summary>
public static class CurrentCountryModelExtensions
{
    extension(CurrentCountryModel)
    {
        /// <summary>Where the player has no country yet, the default one becomes his.</summary>
        public static CountryModel GetOrChooseDefault()
        {
            if (CurrentCountryModel.Value is null)
                EventBus.Instance.Publish(new CountryEvent(CountryEventType.UPDATE, CurrentCountryModel.OrDefault));
            return CurrentCountryModel.OrDefault;
        }

        /// <summary>Moves to the backend of a country and makes it the player's.</summary>
        public static async Task Set(CountryModel flagModel, CancellationToken token)
        {
            await SwitchDiscoveryService.SwitchToCorrectDisco(flagModel, token);
            token.ThrowIfCancellationRequested();
            Managers.GlobalValuesManager.Set<CurrentCountryModel>(flagModel);
        }
    }
}
