using LocalBackend;
using Vyx2.MiniGames;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.MiniGames;

public sealed class DressUpPlays : IDisposable
{
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true, GamePace = 1.5 } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void Somebody_who_is_alone_dresses_rates_residents_and_comes_home_with_a_reward()
    {
        var anna = town.Registered("Anna");
        var coins = anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft));

        anna.Clicks("World Map").Clicks("Mini-games").Clicks("Dress-up contest").Sees("Round 1");
        for (var round = 1; round <= 3; round++)
        {
            anna.Sees("For this round").Finds(() => DressUpAt(GameState.dressup_phase));
            if (round == 1)
                anna.Clicks("My own").Clicks("Take all off").Clicks("For this round").Shows("contest-dressing");
            anna.Clicks("Done").Sees("0 of 3 rated");
            anna.Clicks("Star 4").Sees("1 of 3 rated").Shows("contest-rating");
            anna.Sees("Your round");
        }

        anna.Sees("The best dressed").Shows("contest-results").SeesNothingCutOff();
        anna.Clicks("Leave").StandsIn().Sees("Say something nice");
        Assert.Equal(coins + 8, anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft)));
    }

    private static bool DressUpAt(GameState state) => Engine.App.Scenes.Find<DressUpController>()?.GameValues?.State == state;
}
