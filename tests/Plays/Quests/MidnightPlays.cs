using Engine;
using Engine.Input;
using Engine.UI;
using LocalBackend;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Rooms;
using Zephra.Shops;

namespace Plays.Quests;

public sealed class MidnightPlays : IDisposable
{
    private const int ToBeach = 40;

    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true, HasResidents = true, DaysOfSale = 1 } }, hasPickups: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void Whoever_comes_into_a_room_in_a_new_month_is_in_its_season_by_whichever_way_he_came()
    {
        ComesToTheEveningBefore("lost-echo");
        var (anna, benny, cleo, dora, ella) = (town.Registered("Anna"), town.Registered("Benny").OpensTheWardrobe(), town.Registered("Cleo"), town.Registered("Dora"), town.Registered("Ella"));
        town.Backend.Befriend(anna.ProfileId, dora.ProfileId);
        foreach (var player in (Player[])[anna, benny, cleo, dora, ella])
            town.Backend.Reward(player.ProfileId, pompoms: 9);
        cleo.Does(BeginTheStory).Sees("This story ends with the month.").Clicks("See you!").DoesNotSee("This story ends");
        town.ComesToMidnight();

        IsInSeason(anna.ClicksProp(ToBeach).StandsIn("basic_beach"), "lost-echo");
        IsInSeason(benny.Clicks("Close Button").StandsIn(), "lost-echo");
        IsInSeason(cleo.LosesTheLine(), "lost-echo");

        var friend = dora.ProfileId;
        anna.Does(() => Services.MatchMakerService.InviteFriendToRoom(friend, default));
        IsInSeason(dora.Clicks("Friend on the bar").Clicks("Let's go!").StandsIn("basic_beach"), "lost-echo");

        // Who plays alone may stand in her room all night, but not in an old season.
        ella.DoesNothing();
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(10));
        ella.Sees("You have been quiet");
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(1));
        IsInSeason(ella.Sees("We lost sight of you").Clicks("OK").StandsIn(), "lost-echo");
    }

    [Fact]
    public void A_new_month_begins_also_for_whose_clock_was_ahead_and_for_who_changes_his_mind_on_the_way()
    {
        ComesToTheEveningBefore("lost-echo");
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var tomorrow = $"{town.Backend.Now.AddHours(1):R}";
        anna.Does(() =>
        {
            CurrentServerTime.UpdateTime(tomorrow);
            return RemoteConfigService.Instance.FetchConfigs();
        });
        town.ComesToMidnight();
        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default));
        IsInSeason(anna.StandsIn("basic_beach"), "lost-echo");

        // While the season begins, there is time to ask for another room.
        for (var attempt = 0; attempt < 3; attempt++)
            town.Backend.FailOnce("/balance");
        benny.Does(async () =>
        {
            _ = ChatRoomManager.Instance.RequestRoom("basic_beach", default);
            await App.Loop.Until(() => RunningSeason.Name == "lost-echo");
            await ChatRoomManager.Instance.RequestRoom("basic_forest", default);
        });
        IsInSeason(benny.StandsIn("basic_forest"), "lost-echo");
    }

    [Fact]
    public void The_gifts_of_the_new_day_lie_where_the_player_stands_and_in_the_next_room_and_old_finds_count_until_then()
    {
        ComesToTheEveningBefore("lost-echo", days: 3);
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().Finds(() => CountGifts() == 6);
        var gift = anna.Ask(KeepOnlySpotsWithGifts);
        anna.GoesFor(gift).Owns(508, fame: 30).Finds(() => CountGifts() == 5);
        town.ComesToMidnight();
        anna.LearnsTheTime().Clicks("Maybe later").Finds(() => CountGifts() == 6).GoesFor(gift).Owns(516, fame: 60).Finds(() => CountGifts() == 5);

        anna.Does(PickUpAll).ClicksProp(ToBeach).StandsIn("basic_beach").Does(PickUpAllShells).Finds(() => FindShell() is { IsActiveAndEnabled: true, IsInteractable: false }).Waits(0.5);
        town.ComesToMidnight();
        anna.LearnsTheTime().Finds(() => FindShell() is { IsActiveAndEnabled: true, IsInteractable: true }, "a shell that opens");
        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_plaza", default)).StandsIn().Finds(() => CountGifts() == 6);

        town.ComesToMidnight();
        Assert.True(anna.WaitsFor(anna.Ask(() => PickUp("pompom"))));
    }

    [Fact]
    public void Whoever_is_busy_until_the_month_is_over_is_no_longer_reminded_of_its_end_and_gets_no_new_task()
    {
        const string talk = "The lamp is wearing a scarf!";
        ComesToTheEveningBefore("lost-echo");
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.Count(anna.ProfileId, "pompoms");
        anna.Restarts().Sees(talk).Clicks("Maybe later").DoesNotSee(talk);
        anna.Does(FindsTheFirst).Sees("Find more!").Shows("season-first-on-last-day").Presses(Key.Escape).DoesNotSee("Find more!").Clicks("World Map").Sees("Where to?");
        ClicksTheInspector(benny).Clicks("Who did that?").Clicks("Any suspects?").Clicks("So have you!").Clicks("Was it good?").Clicks("I believe you").Sees("Follow the thread!");

        town.ComesToMidnight();
        anna.LearnsTheTime().Clicks("CloseButton").DoesNotSee("Where to?").Waits(5).DoesNotSee("This story ends with the month.");

        // In the next room a task of the old story would be gone.
        ClicksTheInspector(anna).Sees("This story is over").Picture("midnight-no-task");
        benny.LearnsTheTime().Clicks("Follow the thread!").Sees("The next room has a new one!").Picture("midnight-no-task-after-all");
        Assert.False(benny.WaitsFor(benny.Ask(HasTheFirstTask)));
    }

    /// <summary>On a day on which the season goes on, at New Year and at the end of January.</summary>
    [Theory]
    [InlineData("night-knitter", 28, "night-knitter")]
    [InlineData("lost-echo", 1, "lost-echo")]
    [InlineData("big-trunk", 1, "big-trunk")]
    public void Wherever_midnight_finds_a_player_his_game_and_the_backend_know_the_same_day(string morning, int day, string season)
    {
        ComesToTheEveningBefore(morning, day);
        var room = town.Registered("Anna").Clicks("Daily goals").Sees("Give an autograph");
        var shop = town.Registered("Benny").Clicks("Season bar").Sees("Best finders");
        var wardrobe = town.Registered("Cleo").OpensTheWardrobe();
        var editor = town.Registered("Ella").BeginsAPage();

        // She comes last and leaves first. After four minutes without a click, a game would ask whether she is still there.
        town.Backend.AdvanceToMidnight(TimeSpan.FromMinutes(2.5));
        var stage = town.Registered("Dora").Clicks("World Map").Clicks("Mini-games").Clicks("Breakfast Quiz").PointsAt("Leave the quiz");
        Player[] all = [stage, room, shop, wardrobe, editor];
        foreach (var player in all)
        {
            town.Backend.Reward(player.ProfileId, pompoms: 5);
            player.Does(PickUpAll).ShowsThatSheIsAwake();
        }

        town.ComesToMidnight();
        KnowsTheDay(stage);
        stage.Clicks("Leave the quiz").StandsIn();
        foreach (var player in all)
            KnowsTheDay(player);

        room.Clicks("Close").DoesNotSee("Give an autograph").Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default)).StandsIn("basic_beach");
        shop.Clicks("Back").DoesNotSee("Best finders").Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default)).StandsIn("basic_beach");
        wardrobe.Clicks("Close Button").StandsIn();
        editor.Clicks("Back").StandsIn();
        foreach (var player in all)
        {
            KnowsTheDay(player);
            player.Until(() => player.Ask(() => RunningSeason.Name) == season ? null : "is not in the season " + season);
        }
    }

    [Fact]
    public void What_is_claimed_or_bought_after_midnight_is_that_of_the_new_day_or_nothing()
    {
        ComesToTheEveningBefore("lost-echo");
        var evening = town.Backend.Now;
        var (rewards, nextRewards) = (FormattableString.Invariant($"{evening:MMMM} rewards"), FormattableString.Invariant($"{evening.AddMonths(1):MMMM} rewards"));
        var (anna, benny, cleo, dora) = (town.Registered("Anna"), town.Registered("Benny"), town.Registered("Cleo"), town.Registered("Dora"));
        town.Backend.Count(dora.ProfileId, "greeting");
        town.Backend.Count(anna.ProfileId, "greeting");
        anna.Clicks("Daily goals").Sees("Claim").Picture("midnight-goals");
        benny.Does(OpenCalendar).Sees(rewards).Clicks("4").Clicks("Skip days").Sees("Skip ahead").Picture("midnight-calendar");
        cleo.Does(OpenCalendar).Sees(rewards).Sees("Claim");
        town.ComesToMidnight();

        // She stays where she is, and learns that her reward of yesterday waits now.
        dora.LearnsTheTime().Finds(() => RewardCenterNotificationController.Instance.IsShowingNotifications(), "the badge of the rewards").Clicks("Rewards").Sees("Goals you reached").Clicks("Claim all").Owns(528, fame: 80);
        anna.Clicks("Claim").DoesNotSee("Claim").Sees("0/1").DoesNotSee("Something went wrong").Owns(500, fame: 0);
        benny.Clicks("BuyDays").DoesNotSee("Skip ahead").Sees(nextRewards).DoesNotSee("Something went wrong").Owns(500, fame: 0).Shows("midnight-calendar-next");
        cleo.Clicks("Claim").Sees(nextRewards).Owns(500, fame: 0).Clicks("Claim").Owns(520, fame: 0);
    }

    [Fact]
    public void The_crown_tells_of_a_sale_from_its_first_midnight_to_its_last()
    {
        ComesToTheEveningBefore("lost-echo", days: 2);
        var anna = town.Registered("Anna").Sees("VIP");

        town.ComesToMidnight();
        anna.LearnsTheTime().Sees("Sale");

        town.ComesToMidnight();
        anna.LearnsTheTime().DoesNotSee("Sale").Sees("VIP");
    }

    /// <summary>Without what belongs to the season.</summary>
    private static int CountGifts() => App.Scenes.FindAll<GiftPickupInChatroomBehaviour>().Count(gift => gift.Get<RoomProp>()!.Name.Contains("gift"));

    /// <summary>So that a gift of the next day lies where one has been opened.</summary>
    private static int KeepOnlySpotsWithGifts()
    {
        var gifts = App.Scenes.FindAll<PickupObject>().First(gifts => gifts.PickupId == PickupManager.DailyPickupKey);
        gifts.PlacementPositions.RemoveAll(spot => !spot.ActiveSelf);
        return gifts.PlacementPositions[0].Get<RoomProp>()!.Id;
    }

    private static Button? FindShell() => App.Scenes.Find<PickupObjectUIHandler>()?.PickupObjects[0].Get<Button>();

    private static Player ClicksTheInspector(Player player) =>
        player.ClicksProp(player.Ask(() => RoomViewer.Instance!.GetAllProps().Find(prop => prop.Name == "mufflin")!.Id));

    private static async Task<bool> HasTheFirstTask() =>
        (await ServiceLocator.GetInstance<IQuestController>().GetQuest("knitter_thread", default))!.Phase != QuestPhase.Inactive;

    private static async Task BeginTheStory()
    {
        var quests = ServiceLocator.GetInstance<IQuestController>();
        await quests.ChangeQuestState((await quests.GetQuest("knitter_thread", default))!, Vyx2.Quests.Seasons.QuestState.Active, default);
    }

    private static Task OpenCalendar()
    {
        EventBus.Instance.Publish(new LoginCalendarOpenEvent());
        return Task.CompletedTask;
    }

    private static async Task FindsTheFirst() =>
        EventBus.Instance.Publish(new PickupPickedUpEvent((await PickupManager.Instance.GetActiveTimeLimitedRewards(default)).Find(reward => reward.Id == "pompom")!));

    private static Task PickUpAll() => PickUpAll(PickupManager.DailyPickupKey);

    private static Task PickUpAllShells() => PickUpAll("beach_shell");

    private static async Task PickUpAll(string id)
    {
        while (PickupManager.Instance.GetPickupProgress(id) is var (progress, target) && progress < target)
            await PickUp(id);
    }

    /// <summary>Spares the walks.</summary>
    private static async Task<bool> PickUp(string id)
    {
        var reward = (await PickupManager.Instance.GetActiveTimeLimitedRewards(default)).Find(reward => reward.Id == id)!;
        if (!await PickupManager.Instance.ClaimTimeLimitedRewards(ServiceHelper.CurrentProfileId, id, reward, default))
            return false;

        PickupManager.Instance.UpdatePickup(reward);
        return true;
    }

    /// <summary>Something of which the service tells otherwise than the game knows.</summary>
    private static async Task<string?> FindOldThing()
    {
        var pickups = (await new RequestGetTimeLimitedRewardsByState(ServiceHelper.CurrentProfileId, "active").Send(default))!.Rewards;
        if (pickups.Find(fresh => PickupManager.Instance.GetPickupProgress(fresh.Id!)?.Progress != fresh.Progress) is { } pickup)
            return pickup.Id;

        var goals = (await new GetAllQuestsRequest().Send(default))!.Quests.SelectMany(goal => goal.Children.Prepend(goal));
        if (!QuestsDatabase.IsUpToDate || goals.Any(fresh => !QuestsDatabase.TryGetOnlineQuestData(fresh.DefinitionId, out var goal) || goal.Progress != fresh.Progress))
            return "goals";

        var story = await ServiceLocator.GetInstance<IQuestController>().GetQuests(default);
        return (await new GetQuestRequest(QuestType.SeasonalQuest).Send(default))!
            .FirstOrDefault(fresh => story.GetValueOrDefault(fresh.DefinitionId) is not { } quest || quest.State.ToString() != fresh.StateName || quest.Progress != fresh.Progress)?.DefinitionId;
    }

    private void KnowsTheDay(Player player) => player.Until(() =>
    {
        if (player.WaitsFor(player.Ask(FindOldThing)) is { } old)
            return $"has an old state of {old}";

        var pompoms = town.Backend.BalanceOf(player.ProfileId, "pompoms");
        return player.Ask(() => DataModels.Get<Wallet>().GetAmount("pompoms")) is var known && known != pompoms ? $"sees {known} pompoms in place of {pompoms}" : null;
    });

    /// <summary>Early enough for everybody to have come, and late enough that midnight finds nobody idle.</summary>
    private void ComesToTheEveningBefore(string season, int day = 1, int days = 1)
    {
        town.Backend.AdvanceToSeason(season, day);
        town.Backend.AdvanceClock(TimeSpan.FromHours(12) - TimeSpan.FromDays(days) - TimeSpan.FromMinutes(7));
    }

    private void IsInSeason(Player player, string name)
    {
        Assert.Equal(0, town.Backend.BalanceOf(player.ProfileId, "pompoms"));
        player.Until(() => player.Ask(() => RunningSeason.Name) == name ? null : "is not in the season " + name);
        player.Finds(() => DataModels.Get<Wallet>().GetAmount("pompoms") == 0);
    }
}
