using Zephra.Assets;

namespace Zephra.Account;

/// <summary>Changes the player's country, and with it the backend that the program talks to.</summary>
public static class CurrentCountryModelExtensions
{
    /// <summary>Cancels the switch to the country that a screen has shown last.</summary>
    private static readonly StaticState<CancellationTokenSource> Shown = new(static () => new CancellationTokenSource());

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

        /// <summary>Switches to the backend and language of a country that a screen shows, in place of the one that was shown before.</summary>
        public static Task Show(CountryModel country)
        {
            Shown.Value.Cancel();
            Shown.Value = new CancellationTokenSource();
            return SetWithLanguage(country, Shown.Value.Token);
        }

        /// <summary>
        /// Switches to the backend and language of a player who signs in. What a screen has shown before him no longer counts, even if its backend answers
        /// only now.
        /// </summary>
        public static Task Enter(CountryModel country)
        {
            Shown.Value.Cancel();
            return SetWithLanguage(country, CancellationToken.None);
        }
    }

    private static async Task SetWithLanguage(CountryModel country, CancellationToken token)
    {
        await CurrentCountryModel.Set(country, token);
        EventBus.Instance.Publish(new LocalizationEvent(LocalizationEventType.UPDATE_UI, country));
    }
}
