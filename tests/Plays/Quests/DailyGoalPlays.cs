using ContentFormat;
using Engine;
using Engine.Input;
using LocalBackend;
using Newtonsoft.Json.Linq;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.UI;

namespace Plays.Quests;

public sealed class DailyGoalPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_goal_that_Anna_reaches_is_announced_paid_once_and_stays_claimed()
    {
        var (anna, benny) = (town.Anybody("Anna"), town.Registered("Benny"));
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(0.5));
        anna.DoubleClicks("Daily goals").Sees("Give an autograph").Finds(() => App.Scenes.FindAll<DailyQuestsPopup>().Count == 1);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Sees("0/1").Shows("goals");
        anna.ResizesTheWindow(540, 960).Shows("goals-phone").ResizesTheWindow(1280, 720).Waits(1);
        anna.Clicks("tutorial_button").Finds(() => App.Scenes.Find<DailyQuestsTutorialPopup>() != null).Shows("goals-info");
        anna.Presses(Key.Escape).Finds(() => App.Scenes.Find<DailyQuestsTutorialPopup>() == null);
        anna.Clicks("randomizeButton").Finds(() => App.Scenes.FindAll<ButtonUI>().TrueForAll(button => button.Name != "randomizeButton" || !button.SceneObject.ActiveInHierarchy)).Clicks("Close");

        anna.OpensProfileOf(benny.ProfileId).Clicks("Greet").Waits(1).Picture("goals-greet");
        anna.Clicks("Free").Sees("Give an autograph");
        anna.Waits(1.5).Picture("goals-banner");
        anna.Sees("First goal of the day").Picture("goals-remark");
        anna.Clicks("First goal of the day, plim-dorro!\nI ran all the way to say so.").Sees("Claim").Clicks("Close").Finds(HasBadge, "the badge of the reward that was left there");
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(2));
        anna.Clicks("Daily goals").SeesFlying("Flying coin", () => anna.Clicks("Claim").Clicks("Close").Clicks("Daily goals").Sees("Give an autograph")).DoesNotSee("Claim").Picture("goals-claimed");
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Clicks("Close").DoesNotSee("Give an autograph").Finds(() => !HasBadge(), "no badge");
        anna.Restarts().Clicks("Daily goals").Sees("Give an autograph").DoesNotSee("Claim").Shows("goals-next");
    }

    [Fact]
    public void A_goal_without_a_reward_of_its_own_is_announced_too()
    {
        var texts = TextSources.Read(new LocalBackendOptions().ContentFolder, "en_us");
        var anna = town.Anybody("Anna").Finds(() => QuestsDatabase.IsUpToDate);
        var goals = anna.Ask(() => QuestsDatabase.TryGetOnlineQuestData(QuestsDatabase.RandomDailyQuestParentId, out var parent) ? string.Join(' ', parent.Children.Select(goal => goal.DefinitionId)) : "").Split(' ');
        Reaches(anna, goals[0]);
        anna.Sees(NameOf(goals[0])).Sees("First goal of the day").Finds(() => !HasBadge(), "no badge, since nothing waits").DoesNotSee("First goal of the day");

        // Once she has taken the reward for all three, nobody tells her of the other two.
        anna.Clicks("World Map").Sees("Where to?");
        Reaches(anna, goals[1]);
        Reaches(anna, goals[2]);
        anna.Does(ClaimsTheRewardForAll).Finds(() => !HasBadge()).Clicks("CloseButton").DoesNotSee("Where to?");
        for (var second = 0; second < 6; second++)
            Assert.False(anna.Waits(1).Ask(() => App.Scenes.Find<HostNotificationView>() != null));

        string NameOf(string goal) => texts["VYX2_" + goal.ToUpperInvariant()];
    }

    private void Reaches(Player player, string id)
    {
        var goal = JObject.Parse(File.ReadAllText(Path.Combine(new LocalBackendOptions().ContentFolder, "seed/quests.json"))).SelectToken($"$..parts[?(@.id == '{id}')]")!;
        for (var step = 0; step < (int)goal["target"]!; step++)
        {
            if (goal["counts"] is { } deed)
                town.Backend.Count(player.ProfileId, (string)(deed is JArray several ? several[0] : deed)!);
            else
                player.Does(() => ReportsStep(id)).Waits(0.5);
        }
    }

    private static async Task ClaimsTheRewardForAll()
    {
        PersonalQuestData? all = null;
        await App.Loop.Until(() => QuestsDatabase.TryGetOnlineQuestData(QuestsDatabase.RandomDailyQuestParentId, out all) && all.HasReachedGoal);
        EventBus.Instance.Publish(new DailyQuestClaimedEvent(all!));
        await App.Loop.Until(() => all!.IsClaimed);
    }

    private static Task ReportsStep(string questId)
    {
        EventBus.Instance.Publish(new DailyQuestClientProgressEvent(questId));
        return Task.CompletedTask;
    }

    private static async Task ClosesGoalsWhileTheyLoad()
    {
        await QuestsDatabase.Clear();
        Managers.UIManager.Open<DailyQuestsPopup>(nameof(UIConfig.FixedLayers.Back)).Loaded += static goals => goals.Close();
    }

    private static bool HasBadge() => DailyQuestNotificationController.Instance.IsShowingNotifications();

    [Fact]
    public void What_was_counted_while_the_line_was_down_is_known_when_it_is_back()
    {
        var anna = town.Registered("Anna").Finds(() => QuestsDatabase.IsUpToDate);

        town.Backend.DropSockets(anna.ProfileId);
        town.Backend.Count(anna.ProfileId, "friend");

        anna.Finds(() => QuestsDatabase.TryGetOnlineQuestData("first_five_2024_10_friends", out var quest) && quest.Progress == 1);
    }

    [Fact]
    public void Whoever_closes_the_goals_before_they_have_come_hears_no_more_of_them()
    {
        var anna = town.Anybody("Anna");
        town.Backend.FailOnce("/quests");
        town.Backend.FailOnce("/quests");

        anna.Does(ClosesGoalsWhileTheyLoad).Finds(() => QuestsDatabase.IsUpToDate).Waits(0.5).Clicks("Daily goals").Sees("Give an autograph");
    }

    [Fact]
    public void Goals_that_cannot_be_asked_for_are_not_shown_empty()
    {
        var (anna, benny) = (town.Anybody("Anna"), town.Registered("Benny"));
        benny.ExpectsErrors("GetAllQuestsDefinitions", "Failed to get parsed quest");
        anna.Clicks("Daily goals").Clicks("randomizeButton").DoesNotSee("randomizeButton").Clicks("Close").DoesNotSee("Give an autograph");
        for (var i = 0; i < 100; i++)
            town.Backend.FailOnce("/definitions");
        town.Backend.AdvanceClock(TimeSpan.FromDays(1));

        // Another player's profile brings the service's time, and that brings the new day.
        anna.ExpectsErrors("GetAllQuestsDefinitions", "Failed to get parsed quest").OpensProfileOf(benny.ProfileId);
        anna.Clicks("Close profile").DoesNotSee("Greet");
        anna.Clicks("Daily goals").Sees("Something went wrong").Finds(() => App.Scenes.Find<DailyQuestsPopup>() == null);
        town.Backend.CancelOrderedFailures();
        anna.Clicks("OK").Clicks("Daily goals").Sees("Give an autograph").Sees("randomizeButton");
    }

    [Fact]
    public void A_first_friend_brings_the_quest_for_ten_also_on_the_tour_and_the_tenth_its_present()
    {
        var anna = town.Registered("Anna").Does(() =>
        {
            UnaskedPopups.AreWanted = true;
            return QuestManager.GetQuest(IntroQuestId.intro_quest_2022).AcceptQuest();
        }).Finds(() => QuestsDatabase.HasQuestData);
        town.Backend.Befriend(anna.ProfileId, town.Registered("Benny").ProfileId);
        anna.Sees("0/10").Sees("Find 10 friends").Shows("friends-quest").Clicks("I'd love to!").DoesNotSee("Find 10 friends").Shows("friends-counter");
        for (var friend = 0; friend < 10; friend++)
            town.Backend.Count(anna.ProfileId, "friend");

        anna.Sees("10/10").Shows("friends-present").Clicks("Claim the gift");
        anna.Sees("10 friends, and a gift for you!").Finds(() => ShowsReward()).Shows("friends-reward");
        anna.ResizesTheWindow(540, 960).Finds(() => ShowsReward()).Shows("friends-reward-phone").Clicks("Thank you!").Sees("Your reward");
    }

    private static bool ShowsReward() => App.Scenes.FindAll<VYX2GameContentSnapshotUI>()
        .Exists(picture => picture is { Name: "reward_1", SceneObject.ActiveInHierarchy: true, Image.Texture.Name: "10friends_preview" });
}
