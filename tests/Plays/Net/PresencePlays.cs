using Engine;
using Engine.Input;
using Vyx2.Creations;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;
using static Plays.Creations.HomePlays;

namespace Plays.Net;

public sealed class PresencePlays : IDisposable
{
    private readonly Town town = new(hasPickups: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void News_reach_a_player_again_by_themselves_after_his_connection_broke()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().Finds(() => PresenceConnection.Instance.LastPing >= 0);
        var back = anna.Ask(() =>
        {
            var authenticated = new TaskCompletionSource();
            EventBus.Instance.BindToEvent<PresenceEvent>(e => _ = e.Type == PresenceEventType.AUTHENTICATION_SUCCESS && authenticated.TrySetResult());
            return authenticated.Task;
        });

        town.Backend.DropSockets(anna.ProfileId);
        anna.Until(() => back.IsCompleted ? null : "stays without news");
        town.Backend.Grant(anna.ProfileId, "soft", 25);

        anna.Finds(() => DataModels.Get<Wallet>().GetAmount("soft") == 525);

        town.Backend.DropSockets(anna.ProfileId);
        town.Backend.Grant(anna.ProfileId, "soft", 10);
        town.Backend.AddCollect(anna.ProfileId, "daily_gift_collects", coins: 50);
        anna.Finds(() => Vyx2.Rewards.RewardCenterNotificationController.Instance.IsShowingNotifications(), "the badge of the reward that came meanwhile");
        anna.Finds(() => DataModels.Get<Wallet>().GetAmount("soft") == 535, "the coins that came while she was cut off");
    }

    [Fact]
    public void A_line_that_breaks_on_the_way_into_the_game_only_delays_the_player()
    {
        var anna = town.Registered("Anna").ExpectsErrors("attributes", "Divuv game initialization").LogsOut();
        var pause = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        anna.Does(() => StopsAtTheDoor(pause));
        var breaking = Task.Run(() =>
        {
            SpinWait.SpinUntil(() => File.Exists(pause));
            town.Backend.Fail("/attributes");
            town.Backend.Fail("/attributes");
            File.Delete(pause);
        });

        anna.Clicks("Anna").GivesPassword().StandsIn();
        Assert.True(breaking.IsCompleted);
    }

    [Fact]
    public void Whoever_logs_in_at_a_second_machine_chooses_where_he_goes_on()
    {
        const string Question = "CANCEL";
        var first = town.Registered("Anna");
        var second = town.Newcomer("Anna").Clicks("Log in").LogsIn("Anna").Sees(Question).Waits(5);
        second.Clicks(Question).Sees("Who wants to play?").Clicks("Somebody else");
        first.BeginsAPage();

        second.Clicks("Log in").LogsIn("Anna").Sees(Question).Waits(0.5).Picture("logged-in-elsewhere");

        // A connection that is renewed meanwhile asks again, and one answer must do.
        var question = second.Ask(() =>
        {
            var asked = new TaskCompletionSource();
            EventBus.Instance.BindToEvent<PresenceEvent>(e => _ = e.Type == PresenceEventType.AUTHENTICATION_FAILED && asked.TrySetResult());
            EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECT));
            return asked.Task;
        });
        second.Until(() => question.IsCompleted ? null : "is not asked again").Waits(1);
        first.PutsASticker();
        second.Finds(() => QuestsDatabase.IsUpToDate);
        town.Backend.Count(second.ProfileId, "daily_pickup");
        second.Clicks("OK").StandsIn().WalksTo(-4.5f, 1);
        second.Finds(() => QuestsDatabase.TryGetOnlineQuestData("daily_open_gift_normal", out var goal) && goal.Progress == 1, "the gift that was opened at the first machine");

        first.Sees("Wasn't that you?").Shows("pushed-out").Clicks("OK").Sees("Who wants to play?").Clicks("Somebody else");

        town.Backend.GrantItem(second.ProfileId, "sticker_sun");
        second.ClosesTheGame();
        first.Clicks("Log in").LogsIn("Anna").Sees("Save").Clicks("Back").Clicks("Throw it away").StandsIn();
        Assert.True(first.Has("sticker_sun"));
    }

    [Fact]
    public void Whoever_wakes_a_machine_finds_there_what_he_did_at_another_while_it_slept()
    {
        var first = town.Registered("Anna").ExpectsErrors("getServer").SeesGifts(6).Finds(() => QuestsDatabase.IsUpToDate);
        var id = first.ProfileId;
        for (var gift = 0; gift < 3; gift++)
            town.Backend.Count(id, "daily_pickup");
        var night = ClosesTheLidOf(first);

        var second = town.Newcomer("Anna").Clicks("Log in").LogsIn("Anna").StandsIn().SeesGifts(6);
        second.Clicks("Daily goals").Clicks("Claim").Clicks("randomizeButton").DoesNotSee("randomizeButton").Clicks("Close");
        second.GoesFor(second.Gifts[0]).SeesGifts(5).GoesFor(second.Gifts[0]).SeesGifts(4);
        town.Backend.RaiseTo(id, level: 4);
        second.Sees("Level up!").Clicks("OK").DoesNotSee("Level up!").Waits(1);
        var goals = second.Ask(RandomGoals);

        // The line comes back a little later than the machine.
        town.Backend.Fail("/getServer");
        File.Delete(night);
        first.Sees("Already in the game").Waits(1);
        second.StandsIn().DoesNotSee("Already in the game");

        // His yes also counts when his line is just being renewed.
        first.Does(() =>
        {
            PresenceConnection.Instance.Disconnect();
            return Task.CompletedTask;
        }).Clicks("OK").Does(() =>
        {
            EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECT));
            return Task.CompletedTask;
        }).StandsIn().SeesGifts(4).Finds(() => RandomGoals() == goals);
        first.Finds(() => App.Scenes.FindAll<TextUI>().Exists(text => text.GetText() == "4"), "his new level");
        first.Clicks("Daily goals").Sees("Give an autograph").DoesNotSee("Claim").DoesNotSee("randomizeButton").Shows("woken");
        first.Clicks("Close").Waits(4).DoesNotSee("Level up!");

        night = ClosesTheLidOf(first, losesTheLine: true);
        second.Clicks("OK").Clicks("Somebody else").Clicks("Log in").LogsIn("Anna").StandsIn();
        File.Delete(night);
        first.Clicks("CANCEL").Sees("Who wants to play?").Waits(1);
        second.StandsIn().DoesNotSee("Already in the game");
    }

    [Fact]
    public void A_page_that_was_open_on_a_sleeping_machine_does_not_replace_what_was_saved_at_another_since()
    {
        var first = town.Registered("Anna").BeginsAPage().PutsASticker().Saves("Good night").StandsIn().Clicks("Open").Clicks("Edit creation").Sees("Save").PutsOnThePage("sticker_heart");
        var night = ClosesTheLidOf(first);

        var second = town.Newcomer("Anna").Clicks("Log in").LogsIn("Anna").StandsIn().Clicks("Studio").Clicks("Pages").Clicks("Open").Clicks("Edit creation").Sees("Save");
        second.PutsASticker().Clicks("Save").Clicks("Everybody").Clicks("Publish").StandsIn().Sees("Good night");

        File.Delete(night);
        first.Sees("Already in the game").Clicks("OK").DoesNotSee("Already in the game").Finds(() => ArtBookEditor.Instance!.Privacy == "Private", "the page for herself alone");
        first.Saves().StandsIn().Clicks("Mine").Sees("Good night").Shows("woken-page");
        Assert.Equal(2, town.Backend.CreationsOf(first.ProfileId).Count(creation => creation.Type == "ArtBooks"));
    }

    [Fact]
    public void A_home_looks_on_a_woken_machine_as_it_was_furnished_at_another_and_older_furnishing_replaces_that_only_if_its_player_says_so()
    {
        var first = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        var night = ClosesTheLidOf(first);
        var second = town.Newcomer("Anna").Clicks("Log in").LogsIn("Anna").StandsAtHome().Does(CheersUp);
        Furnishes("table_tea");

        File.Delete(night);
        first.Sees("Anna is in the game on another device").Clicks("OK").StandsAtHome().Finds(() => CountOfFurniture() == 2, "the table").DoesNotSee("has changed something at home");
        first.Finds(() => CurrentMultiplayerChatRoom.Value!.GetMyAvatarController()!.GetMoodName() == "mood_happy", "her new mood");

        // She has begun to furnish when she is put out.
        first.Clicks("Furnish").Places("rug_heart");
        LogsInAgain(second).StandsAtHome();
        Furnishes("chair_heart");
        LogsInAgain(first).Sees("Your home is different now").Shows("home-furnished-elsewhere").Presses(Key.Escape).DoesNotSee("Your home is different now");
        first.Clicks("Save").Sees("Your home is different now").Clicks("Throw it away").StandsAtHome().Finds(() => CountOfFurniture() == 3, "the chair");

        void Furnishes(string item) => second.Clicks("Furnish").Places(item).Clicks("Save").Clicks("Publish").StandsAtHome();
    }

    private static Player LogsInAgain(Player player) => player.Clicks("OK").Clicks("Somebody else").Clicks("Log in").LogsIn("Anna").Clicks("OK");

    private static Task CheersUp()
    {
        CurrentMultiplayerChatRoom.Value!.TriggerMood("mood_happy");
        return Task.CompletedTask;
    }

    /// <summary>His whole game stands still for as long as the file is there whose name is returned.</summary>
    /// <param name="player">The player.</param>
    /// <param name="losesTheLine">Whether the line comes back so late that the game has sought the presence service in vain.</param>
    private string ClosesTheLidOf(Player player, bool losesTheLine = false)
    {
        var (id, night) = (player.ProfileId, Path.Combine(Path.GetTempPath(), Path.GetRandomFileName()));
        player.Does(() => FallsAsleep(night, losesTheLine));
        SpinWait.SpinUntil(() => File.Exists(night));
        town.Backend.DropSockets(id);
        return night;
    }

    private static Task FallsAsleep(string night, bool losesTheLine)
    {
        Sleep().Detach("The machine did not wake");
        return Task.CompletedTask;

        async Task Sleep()
        {
            await App.Loop.NextFrame();
            StandStill(night);
            if (losesTheLine)
                PresenceConnection.Instance.Disconnect();
            else
                EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECT));
        }
    }

    /// <summary>His whole game stands still when he is let into the town, for as long as the file is there.</summary>
    private static Task StopsAtTheDoor(string pause)
    {
        EventBus.Instance.BindToEvent<SceneEvent>(_ => StandStill(pause));
        return Task.CompletedTask;
    }

    private static void StandStill(string file)
    {
        File.WriteAllText(file, "");
        while (File.Exists(file))
            Thread.Sleep(100);
    }

    private static string RandomGoals() =>
        QuestsDatabase.TryGetOnlineQuestData(QuestsDatabase.RandomDailyQuestParentId, out var parent) ? string.Join(' ', parent.Children.Select(goal => goal.DefinitionId)) : "";
}
