using Engine;
using Engine.UI;
using LocalBackend;
using Vyx2.Quests;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.Shops;

public sealed class ExchangePlays : IDisposable
{
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void What_is_missing_of_a_seasons_currency_is_offered_and_paid_for_once()
    {
        // Coins play the season's currency, for the backend exchanges no other. Which one is active is decided at the sign-in.
        var anna = town.Newcomer("Anna").Sees("Girl").Does(async () =>
        {
            var loader = Managers.AssetManager.LoadAssetAsync<SeasonalCurrencyConfig>(RunningSeason.KeyOf("seasonal_currencies_config"));
            ServiceLocator.GetInstance<IAssetHolder>().KeepAlive(loader);
            var entries = (await loader)!.Entries;
            entries.Clear();
            entries[Currencies.Soft] = new CurrencyDefinition
            {
                StartDate = "2000-01-01",
                EndDate = "2999-01-01",
                ExchangeFee = 20f,
                MinAmount = 2,
                ExchangeLocaleTitleKey = "VYX2_SHOP_GET_MORE",
                ExchangeLocaleDescKey = "VYX2_SHOP_NOTENOUGHMONEY_TEXT",
            };
        }).SignsUp().StandsIn();

        town.Backend.LoseAnswerOnce("/exchange");
        anna.ExpectsErrors("ExchangeCurrencyRequest", "Failed to exchange");
        Wants(anna, 610).Sees("120").PointsAt("Exchange it").Does(() =>
        {
            var button = App.Scenes.FindAll<Button>().Single(one => one.Name == "Exchange it").SceneObject;
            App.Events.Submit(button);
            App.Events.Submit(button);
            return Task.CompletedTask;
        });
        anna.DoesNotSee("Exchange it").HasCoins(620).Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Hard) == 4);

        Wants(anna, 1100).Sees("480").Clicks("Exchange it").Sees("With this you would").HasCoins(620);
    }

    private static Player Wants(Player player, int price) => player.Does(() =>
    {
        EventBus.Instance.Publish(new NotEnoughUnknownCurrencyEvent(Currencies.Soft, price));
        return Task.CompletedTask;
    });
}
