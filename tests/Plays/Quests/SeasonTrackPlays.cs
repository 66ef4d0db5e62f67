/*
 * Follows the season's bar and its track of gifts, from the first find on the floor to the
 * leaderboard, the change of season and the change of player. The tests set the season in the
 * backend first, let a player in, and then give pompoms either by walking to a pickup or by
 * rewarding the profile directly. FindIn supplies the id of a pickup to walk to, and HasGift reads
 * from the bar whether a gift is waiting.
 */
using Engine;
using Engine.Input;
using Engine.UI;
using LocalBackend;
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.Quests;

public sealed class SeasonTrackPlays : IDisposable
{
    /// <summary>
    /// The pickups are switched on here because FindIn waits for them to lie in the room.
    /// </summary>
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } }, hasPickups: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_pompom_of_the_plaza_flies_into_the_bar_and_twenty_bring_the_first_gift()
    {
        town.Backend.AdvanceToSeason("night-knitter");
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().Sees("Season bar").Finds(() => PickupManager.Instance.IsInitialized);
        var pompom = FindIn(anna, "pompom");
        // The walk is handed over as an action, so that the flight is watched for while she walks
        // and not after it.
        anna.SeesFlying("Flying find", () => anna.GoesFor(pompom)).Finds(() => DataModels.Get<Wallet>().GetAmount("pompoms") == 1);
        anna.Sees("Your first pompom!").SeesNothingCutOff().Shows("season-first-pompom").Presses(Key.Escape).DoesNotSee("Your first pompom!");
        anna.Picture("season-bar");

        // With the one that she picked up herself this makes 1 + 19 = 20.
        town.Backend.Reward(anna.ProfileId, pompoms: 19);
        anna.Finds(() => DataModels.Get<Wallet>().GetAmount("pompoms") == 20).Clicks("Season bar").Sees("Pompoms found: 20")
            .Finds(() => App.Scenes.FindAll<SnapshotController>().Count(thing => thing.Name == "Thing") == 4).SeesNothingCutOff().Picture("season-track");

        // The track closes before the answer has come.
        anna.PointsAt("Take gift").Does(() =>
        {
            // Submits the button through the event system, so that Close follows within the same
            // call. The reward then has to show up without the view that asked for it.
            App.Events.Submit(App.Scenes.FindAll<Button>().First(button => button.Name == "Take gift").SceneObject);
            App.Scenes.Find<SeasonalCurrencyProgressView>()!.Close();
            return Task.CompletedTask;
        }).Sees("Your reward").Clicks("Claim").DoesNotSee("Your reward");
        anna.Until(() => anna.Has("headwear_bobble") ? null : "has no hat");

        anna.Clicks("Season bar").Clicks("Best finders").Sees("The Woolliest Players").Sees("#1").SeesNothingCutOff().Finds(() => !App.Scenes.FindAll<SeasonalLeaderboardItemView>().Exists(row => row.Name == "Own row below")).Picture("season-leaderboard");

        anna.Clicks("Back").DoesNotSee("The Woolliest Players").Clicks("Back").DoesNotSee("The Night Knitter");
    }

    [Fact]
    public void Whoever_plays_on_into_another_season_is_told_of_it_and_of_his_first_find()
    {
        town.Backend.AdvanceToSeason("night-knitter", day: 30);
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().Restarts().StandsIn().Does(() =>
        {
            UnaskedPopups.AreWanted = true;
            return Task.CompletedTask;
        });

        // Two days after the 30th it is the 1st or the 2nd of the next month, so the season
        // changes while she is playing.
        town.Backend.AdvanceClock(TimeSpan.FromDays(2));
        anna.Sees("Are you still there?").Clicks("OK").DoesNotSee("Are you still there?");
        anna.Clicks("Season bar").Sees("Pompoms found: 0").Waits(1).Does(() =>
        {
            // Asks for the track while it is already open. A single Escape must still be enough to
            // get rid of it.
            EventBus.Instance.Publish(new OpenSeasonalProgressViewEvent());
            return Task.CompletedTask;
        }).Waits(1).Picture("season-track-over");
        anna.Presses(Key.Escape).DoesNotSee("Pompoms found: 0");
        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_plaza", default)).Clicks("Maybe later").Sees("The Lost Echo").SeesNothingCutOff().Shows("season-goes-on").Presses(Key.Escape).DoesNotSee("The Lost Echo");

        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default)).StandsIn("basic_beach");
        anna.GoesFor(FindIn(anna, "bellflower")).Sees("Your first bellflower!").Presses(Key.Escape).DoesNotSee("Your first bellflower!");
    }

    [Fact]
    public void The_bar_tells_the_next_player_at_the_machine_of_his_own_gifts()
    {
        town.Backend.AdvanceToSeason("night-knitter");
        var machine = town.Registered("Anna");
        town.Backend.Reward(machine.ProfileId, pompoms: 20);
        // Benny starts without pompoms, so the bar must turn to false and not keep Anna's gift.
        machine.Finds(() => HasGift(true)).LogsOut().Clicks("Somebody else")
            .Clicks("Boy").Clicks("Next").Types("Benny", into: "name").Clicks("That's me!").Sees("Register to chat").Finds(() => HasGift(false));

        // The id is read again from the same player, who is Benny by now.
        town.Backend.Reward(machine.ProfileId, pompoms: 20);
        machine.Finds(() => HasGift(true));

        // Whoever has the hat from an earlier year sees coins in its place, and gets them without a word about a thing that he was not shown.
        town.Backend.AddItemCollects(machine.ProfileId, "general_gift_collects", "headwear_bobble");
        // Restarts after the hat has been added, then takes the gift whose place the coins have
        // taken.
        machine.Restarts().Sees("Benny").Clicks("Maybe later").DoesNotSee("Maybe later").Clicks("Season bar").Clicks("Take gift").Owns(550, fame: 0).Shows("season-track-instead").DoesNotSee("You have this already");
    }

    /// <summary>
    /// Comparing with a list of one demands exactly one bar. No bar, two bars or a bar without a
    /// view model fail for true and for false alike, so waiting for false also waits for the bar.
    /// </summary>
    private static bool HasGift(bool isWaiting) => App.Scenes.FindAll<SpecialCurrencyBarView>().Select(bar => bar.ViewModel?.HasGift).SequenceEqual([isWaiting]);

    /// <summary>
    /// Waits until a pickup whose name contains the word is there, and only then reads the id of
    /// the first one.
    /// </summary>
    private static int FindIn(Player player, string name) => player.Finds(() => App.Scenes.FindAll<GiftPickupInChatroomBehaviour>().Any(pickup => pickup.Get<RoomProp>()!.Name.Contains(name)))
        .Ask(() => App.Scenes.FindAll<GiftPickupInChatroomBehaviour>().Select(pickup => pickup.Get<RoomProp>()!).First(prop => prop.Name.Contains(name)).Id);
}
