using Engine;
using LocalBackend;
using Vyx2.MiniGames;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.MiniGames;

public sealed class QuizPlays : IDisposable
{
    private const string Answer = "Answer of the quiz";

    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void Somebody_who_is_alone_plays_a_whole_game_against_residents_and_is_paid()
    {
        var anna = town.Registered("Anna");
        var coins = anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft));

        anna.Clicks("World Map").Clicks("Mini-games").Clicks("Breakfast Quiz").Sees("Waiting for more players …").Sees("MimiMiau").Sees("SirLasse");
        anna.Sees("Round 1").Clicks(Answer).Shows("quiz-answered");
        for (var round = 1; round <= 3; round++)
        {
            anna.Until(() => Hurry(anna, () => App.Scenes.Find<ClaimRewardUI>() is { Visible: true }) ? null : "was not paid for the round");
            anna.Sees("Your round").Shows("quiz-reward");
        }

        anna.Until(() => Hurry(anna, () => App.Scenes.Find<GameResultUI>() is { Visible: true }) ? null : "sees no results");
        anna.Sees("Next game in").Sees("1st").Shows("quiz-results").SeesNothingCutOff();

        anna.Clicks("Exit").StandsIn().Sees("Say something nice");
        Assert.True(anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft)) >= coins);
    }

    /// <summary>Lets the backend's time pass until then, and answers now and then.</summary>
    private bool Hurry(Player player, Func<bool> isThere)
    {
        if (player.Ask(isThere))
            return true;

        town.Backend.AdvanceClock(TimeSpan.FromSeconds(1.5));
        player.Does(() =>
        {
            App.Scenes.Find<ChallengeUI>()?.AnswerButtonClicked(0);
            return Task.CompletedTask;
        });
        return false;
    }
}
