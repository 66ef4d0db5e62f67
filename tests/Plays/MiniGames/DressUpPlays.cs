using Engine;
using Engine.Input;
using Engine.UI;
using LocalBackend;
using Vyx2.Avatars;
using Vyx2.MiniGames;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.MiniGames;

public sealed class DressUpPlays : IDisposable
{
    private const int GameRoomPlaces = 4;

    private static readonly TimeSpan LongestPhase = TimeSpan.FromSeconds(90);

    /// <summary>Phases are ended by hand here, and what comes only for some seconds should stay for a look.</summary>
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true, GamePace = 1 / Town.UsualPace } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void Somebody_who_is_alone_dresses_rates_residents_and_comes_home_with_a_reward()
    {
        var anna = town.Anybody("Anna");
        var coins = anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft));

        anna.Clicks("World Map").Clicks("Mini-games").Sees("Dress-up contest").Shows("mini-games").Clicks("Dress-up contest").Sees("Round 1");
        SkipTo(GameState.dressup_phase, anna);
        anna.Sees("For this round").Clicks("What I came in").Clicks("Put it all back").Clicks("For this round").Shows("contest-dressing");

        // Whoever closes a panel with one Escape too many keeps his place.
        anna.Clicks("Open HowToEarnFame Button").Sees("Fame takes you").Presses(Key.Escape).DoesNotSee("Fame takes you").Presses(Key.Escape).Waits(1);

        // A double click is one click: on a garment, which the next would take off, and where the next would cost a diamond or open the wardrobe again.
        var garment = anna.Ask(() => App.Scenes.FindAll<ShopItemRenderer>().Select(cell => cell.Model).OfType<VyxAvatarItemRelation>().First(item => !item.IsUsed && !item.AvatarMustWearThisType).ItemId!);
        anna.DoubleClicks(garment).Waits(0.5).Finds(() => Wears(garment));

        // Whoever loses the line comes back as she was dressed.
        anna.FindsHisPlaceAfter(() => town.Backend.DropSockets(anna.ProfileId)).Finds(() => Wears(garment)).Sees("For this round").Shows("contest-dressed-again");
        anna.DoubleClicks("Swap").Sees("Buy for 1?").Shows("contest-price").DoubleClicks("Buy for 1?").Until(() => town.Backend.BalanceOf(anna.ProfileId, "hard") < 10 ? null : "has not paid").Waits(1);
        Assert.Equal(9, town.Backend.BalanceOf(anna.ProfileId, "hard"));
        anna.DoubleClicks("Done").Sees("0 of 3 rated").Clicks("Star 4").Sees("1 of 3 rated").DoesNotSee("Add friend").Shows("contest-rating");
        SkipTo(GameState.round_end, anna);
        anna.Sees("Your round").Shows("contest-round");

        // The other rounds go by without her, and bring nothing.
        SkipTo(GameState.game_end, anna);
        anna.Finds(() => App.Scenes.FindAll<DressUpHighScoreRenderer>().Count() == GameRoomPlaces).Sees("The best dressed").Sees("Next game in").Finds(AllStandBesideTheList).Shows("contest-results").ResizesTheWindow(960, 720).Finds(AllStandBesideTheList).Shows("contest-results-nearly-square").ResizesTheWindow(540, 960).Finds(AllStandBesideTheList).Shows("contest-results-high").Finds(() => App.Events.FindWayOut() is { SceneObject.Name: "Exit" });

        anna.FindsHisPlaceAfter(() => town.Backend.DropSockets(anna.ProfileId));
        SkipTo(GameState.waiting_for_players, anna);
        anna.Sees("Waiting for more players …").DoesNotSee("Do you want to come back?").Clicks("Leave the contest").StandsIn().Sees("World Map");
        Assert.Equal(coins + 2, anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft)));
    }

    /// <summary>The third star of a name can be reached only while no face covers the lower row.</summary>
    [Fact]
    public void The_faces_of_friends_leave_all_stars_free_in_a_high_window()
    {
        var anna = town.Registered("Anna").ResizesTheWindow(540, 860);
        for (var game = 0; game < 8; game++)
            town.Backend.PlayGame(anna.ProfileId);
        anna.Clicks("World Map").Clicks("Mini-games").Clicks("Dress-up contest").Sees("Round 1");
        SkipTo(GameState.dressup_phase, anna);
        foreach (var friend in anna.Ask(() => string.Join(' ', App.Scenes.Find<DressUpController>()!.Contestants.Podiums.Where(podium => !podium.IsMyProfile).Select(podium => podium.ProfileId))).Split(' '))
            town.Backend.Befriend(anna.ProfileId, friend);

        anna.Clicks("Done");
        SkipTo(GameState.rating_phase, anna);
        anna.Sees("0 of 3 rated").Clicks("Star 3", skip: 2).Sees("1 of 3 rated").Picture("contest-rating-day-paid");
        SkipTo(GameState.round_end, anna);
        anna.Sees("There are new ones").Waits(0.4).SeesNothingCutOff().Picture("contest-day-paid");
    }

    private static bool AllStandBesideTheList()
    {
        var podiums = App.Scenes.Find<DressUpController>()!.Contestants.Podiums;
        var camera = App.Stage.Cameras.First(camera => camera.SceneObject.Scene == podiums[0].SceneObject.Scene);
        return podiums.All(podium => App.Events.RayCastAll(ScreenPoint.FromWorld(podium.Transform.Position, camera)).TrueForAll(hit => hit.Object.Name != "Panel"));
    }

    [Fact]
    public void Whoever_loses_the_line_while_all_rate_is_rated_as_he_was_dressed()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        foreach (var player in (Player[])[anna, benny])
            player.Clicks("World Map").Clicks("Mini-games").Clicks("Dress-up contest");
        foreach (var player in (Player[])[anna, benny])
            player.Sees("For this round").Clicks("Done");

        anna.Sees("0 of 3 rated");
        benny.FindsHisPlaceAfter(() =>
        {
            // On a slow line she can see that he is away.
            town.Backend.AnswerAfter(TimeSpan.FromSeconds(3));
            town.Backend.DropSockets(benny.ProfileId);
            anna.Sees("0 of 2 rated");
            town.Backend.AnswerAfter(TimeSpan.Zero);
        });
        anna.Sees("0 of 3 rated").Sees("Benny").Clicks("Star 4").Clicks("Star 4", skip: 1).Clicks("Star 4", skip: 2).Sees("3 of 3 rated").Picture("contest-rating-returned");
    }

    private static bool Wears(string garment) => App.Scenes.FindAll<ShopItemRenderer>().Any(cell => cell.Model is VyxAvatarItemRelation { IsUsed: true } item && item.ItemId == garment);

    private static int? Phase() => App.Scenes.Find<DressUpController>()?.GameValues is { IsInitialized: true } game ? (int)game.State : null;

    /// <summary>Ends one phase after the other. Each time the player hears of it first: otherwise the one to come to could be over before he sees it.</summary>
    private void SkipTo(GameState end, Player player)
    {
        while (player.Finds(() => Phase() is not null).Ask(Phase) is var phase && phase != (int)end)
        {
            town.Backend.AdvanceClock(LongestPhase);
            player.ShowsThatSheIsAwake().Finds(() => Phase() != phase);
        }
    }
}
