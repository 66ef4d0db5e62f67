/*
 * Plays the offer to exchange diamonds for a seasonal currency when a price cannot be met. Wants
 * publishes the event that brings up the offer, and wallet and backend balance then show what was
 * paid. The backend needs HasSeason and has to be advanced to the season before the player
 * registers.
 */
using Engine;
using Engine.UI;
using LocalBackend;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.Shops;

public sealed class ExchangePlays : IDisposable
{
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void What_is_missing_of_a_seasons_currency_is_offered_for_diamonds_and_paid_for_once()
    {
        town.Backend.AdvanceToSeason("night-knitter");
        var anna = town.Registered("Anna").ExpectsErrors("ExchangeCurrencyRequest", "Failed to exchange");

        // The answer to the first exchange gets lost and the button is submitted twice in one
        // step, yet only one exchange may count. The wallet must end at 40 pompoms and 6 diamonds.
        town.Backend.LoseAnswerOnce("/exchange");
        Wants(anna, 35).Sees("More pompoms?").Sees("40").SeesNothingCutOff().Shows("exchange").PointsAt("Exchange it").Does(() =>
        {
            var button = App.Scenes.FindAll<Button>().Single(one => one.Name == "Exchange it").SceneObject;
            App.Events.Submit(button);
            App.Events.Submit(button);
            return Task.CompletedTask;
        });
        anna.DoesNotSee("Exchange it").Finds(() => DataModels.Get<Wallet>() is var wallet
            && (wallet.GetAmount("pompoms"), wallet.GetAmount("pompoms_found"), wallet.GetAmount(Currencies.Hard)) == (40, 0, 6));

        // Of 150 pompoms 40 are there, so 110 are missing. The 6 diamonds left do not pay for
        // that, so another offer appears and the balance stays at 40.
        Wants(anna, 150).Sees("110").Clicks("Exchange it").Sees("Keep playing, or take this");
        Assert.Equal(40, town.Backend.BalanceOf(anna.ProfileId, "pompoms"));
    }

    /// <summary>
    /// Raises the shortage directly, so no item with this price is needed.
    /// </summary>
    private static Player Wants(Player player, int price) => player.Does(() =>
    {
        EventBus.Instance.Publish(new NotEnoughUnknownCurrencyEvent("pompoms", price));
        return Task.CompletedTask;
    });
}
