using Zephra.Assets;

namespace Zephra.Account;

/// <summary>Switches to the backend and language of a country. A new request cancels an earlier one that has not finished.</summary>
public sealed class CountryEventHandler : IEventHandler<CountryEvent>
{
    private CancellationTokenSource? tokenSource;

    public void Execute(CountryEvent e)
    {
        if (e.Type != CountryEventType.UPDATE)
            return;

        tokenSource?.Cancel();
        tokenSource?.Dispose();
        tokenSource = new CancellationTokenSource();
        HandleCountryUpdate(e.Model, tokenSource.Token).Detach("The player's country was not changed");
    }

    private static async Task HandleCountryUpdate(CountryModel country, CancellationToken token)
    {
        await CurrentCountryModel.Set(country, token);
        EventBus.Instance.Publish(new LocalizationEvent(LocalizationEventType.UPDATE_UI, country));
    }
}
