using Zephra.Assets;

namespace Zephra.Account;

/// <summary>Changes the player's country, and with it the backend that the program talks to.</summary>
public static class CurrentCountryModelExtensions
{
    extension(CurrentCountryModel)
    {
        /// <summary>The player's country. If he has none yet, the default country becomes his.</summary>
        public static CountryModel GetOrChooseDefault()
        {
            if (CurrentCountryModel.Value is null)
                EventBus.Instance.Publish(new CountryEvent(CountryEventType.UPDATE, CurrentCountryModel.OrDefault));
            return CurrentCountryModel.OrDefault;
        }

        /// <summary>Switches to the country's backend and makes the country the player's own.</summary>
        public static async Task Set(CountryModel flagModel, CancellationToken token)
        {
            await SwitchDiscoveryService.SwitchToCorrectDisco(flagModel, token);
            token.ThrowIfCancellationRequested();
            Managers.GlobalValuesManager.Set<CurrentCountryModel>(flagModel);
        }
    }
}
