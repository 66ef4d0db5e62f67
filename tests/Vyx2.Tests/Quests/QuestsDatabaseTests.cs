/*
 * Drives the quest classes against a fake backend whose answers the tests give by hand, in
 * whatever order a scenario needs. Loading takes two requests, one for the definitions and one for
 * the player's progress, and many scenarios turn on what arrives before, between or after those
 * answers: pushed news, a logout, a refusal or a step of a daily goal. Load queues both answers in
 * advance and runs the frames that take them in, while Answer completes a request that has already
 * been sent. RunFrames follows an answer because the tasks waiting for it go on only as the loop
 * runs.
 */
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Quests;

public sealed class QuestsDatabaseTests : FlowFixture
{
    /// <summary>
    /// The quest dance requires tour and is also a part of tour, so the two refer to each other.
    /// Its rewards come in two shapes, a string for the xp and a list of typed amounts for the
    /// currencies.
    /// </summary>
    private const string Definitions = """
        { "questDefinitions": [
          { "definitionId": "tour", "questType": "EventQuest", "target": 2, "children": [
            { "definitionId": "walk", "questType": "EventQuest", "target": 1 },
            { "definitionId": "dance", "questType": "EventQuest", "target": 3, "requiredQuestId": "tour", "xpReward": "40", "currencyRewards": [{ "type": "soft", "amount": 5 }] }
          ] },
          { "definitionId": "random_daily_parent", "questType": "RandomDailyQuest", "target": 3, "xpReward": "120", "children": [
            { "definitionId": "random_daily_change_mood", "questType": "RandomDailyQuest", "parentDefinitionId": "random_daily_parent", "target": 2 }
          ] }
        ] }
        """;

    /// <summary>
    /// The quest dance stands here twice, alone and beneath tour, which tests that a part is listed
    /// once. Several tests alter this text with Replace, which changes nothing when its pattern is
    /// not found, so a new spacing or order of fields here must be carried over into those
    /// patterns.
    /// </summary>
    private const string Progress = """
        { "quests": [
          { "definitionId": "dance", "state": "Active", "progress": 1 },
          { "definitionId": "tour", "state": "Active", "progress": 1, "children": [
            { "definitionId": "walk", "state": "Awarded", "progress": 1 }, { "definitionId": "dance", "state": "Active", "progress": 1 }
          ] },
          { "definitionId": "random_daily_parent", "state": "Active", "progress": 0, "children": [{ "definitionId": "random_daily_change_mood", "state": "Active", "progress": 0 }] }
        ] }
        """;

    public QuestsDatabaseTests() => Environments.Discover("quests");

    /// <summary>
    /// Progress is answered first and must not finish the task alone, because targets, rewards and
    /// required quests stand only in the definitions.
    /// </summary>
    [Fact]
    public void Whichever_answer_comes_first_a_quest_knows_its_target_its_parts_once_and_what_it_requires()
    {
        var (tour, again) = (QuestManager.TryGetQuest("tour"), QuestManager.TryGetQuest("tour"));
        RunFrames(1);
        Answer("/quests?", 200, Progress);
        RunFrames(1);
        Assert.False(tour.IsCompleted);
        Answer("/definitions?", 200, Definitions);
        RunFrames(3);

        // Both callers get the same object, and the two calls together cost one pair of requests
        // rather than two.
        Assert.Same(Script.Finish(tour), Script.Finish(again));
        Assert.Equal(2, Servers.Sent.Count);
        var known = Script.Finish(tour)!;
        Assert.Equal(["walk", "dance"], known.Parts.Select(part => part.Id));
        // The part walk is already Awarded, so the current part is the next one, dance, with its
        // target of 3.
        Assert.Equal(("dance", 3, "tour"), (known.CurrentPart!.Id, known.CurrentPart.Target, known.CurrentPart.RequiredQuest!.Id));
        Assert.Equal((40, 5, 0), known.CurrentPart.GetRewardsData());
    }

    /// <summary>
    /// A missing answer and an unreadable one are treated alike: the quest stays offline, and the
    /// next TryGetQuest asks for the progress again. The definitions that did arrive are kept.
    /// </summary>
    [Theory]
    [InlineData(404, "")]
    [InlineData(200, "{ broken")]
    public void A_bad_answer_is_asked_for_again_by_itself(int status, string body)
    {
        QuestManager.TryGetQuest("walk");
        RunFrames(1);
        Answer("/definitions?", 200, Definitions);
        Answer("/quests?", status, body);
        RunFrames(3);
        Assert.False(QuestManager.GetQuest("walk").IsOnline);

        var walk = QuestManager.TryGetQuest("walk");
        RunFrames(1);
        // The failed request is still in the list of sent ones, so skip: 1 picks the second, which
        // exists only if the progress was asked for anew.
        Answer("/quests?", 200, Progress, skip: 1);
        RunFrames(3);
        Assert.True(Script.Finish(walk) is { IsOnline: true, Awarded: true });
        Assert.Single(Servers.Urls, url => url.Contains("/definitions?", StringComparison.Ordinal));
    }

    /// <summary>
    /// The push says 2 while the answer already received says 1, and the definitions are still
    /// missing. The older answer may not win, so tour stays unfinished until the progress has been
    /// asked for a second time.
    /// </summary>
    [Fact]
    public void News_that_overtakes_the_answer_is_not_forgotten()
    {
        var tour = QuestManager.TryGetQuest("tour");
        RunFrames(1);
        Answer("/quests?", 200, Progress);
        QuestsDatabase.UpdateProgress("tour", 2);
        Answer("/definitions?", 200, Definitions);
        RunFrames(3);
        Assert.False(tour.IsCompleted);
        // Only the progress of tour is raised to 2 in the second answer, so the final assertion
        // shows that this one was used.
        Answer("/quests?", 200, Progress.Replace("""tour", "state": "Active", "progress": 1""", """tour", "state": "Active", "progress": 2"""), skip: 1);
        RunFrames(3);
        Assert.Equal(2, Script.Finish(tour)!.Progress);
    }

    /// <summary>
    /// Clear runs while both requests are still open. The waiting caller is released with null, and
    /// the late answers must not fill the database again, or the next player would find the quests
    /// of the former one.
    /// </summary>
    [Fact]
    public void What_still_comes_for_a_player_who_has_left_reaches_nobody()
    {
        var former = QuestManager.TryGetQuest("tour");
        RunFrames(1);
        var end = QuestManager.Clear();
        Answer("/definitions?", 200, Definitions);
        Answer("/quests?", 200, Progress);
        RunFrames(3);

        Assert.Null(Script.Finish(former));
        Assert.True(end.IsCompleted);
        Assert.Null(QuestManager.GetQuestOrNullIfNotFound("tour"));
    }

    /// <param name="answered">The number of an answer that the push has overtaken.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_step_counts_once_whether_its_answer_or_its_push_comes_first(int answered)
    {
        // The goals have to be loaded first, since the steps below are counted against their state
        // and target.
        Load();
        Register<DailyQuestController>();
        var goals = Controllers.Get<DailyQuestController>();
        var seen = Record<DailyQuestBackendProgressedEvent, string>(e => $"{e.Quest.DefinitionId} {e.Quest.Progress}");

        goals.QuestProgressedInClient(new DailyQuestClientProgressEvent("random_daily_change_mood"));
        goals.QuestProgressedEvent(new QuestProgressedEventData { QuestId = "random_daily_change_mood", TotalProgress = 1 });
        // With 0 the answer is older than the push and may not take the step back; with 1 it
        // repeats the push and may not announce the step again.
        Answer("/progress", 200, $$"""{ "definitionId": "random_daily_change_mood", "state": "Active", "progress": {{answered}} }""");
        RunFrames(3);
        Assert.Equal(["random_daily_change_mood 1"], seen);
        // The goal stands at 1 of 2, so the parent, which counts finished goals, has not moved.
        Assert.Equal(0, Parent.Progress);

        goals.QuestProgressedInClient(new DailyQuestClientProgressEvent("random_daily_change_mood"));
        // Now the answer comes first and the push repeats it. The goal reaches its target of 2,
        // which raises the parent from 0 to 1 although no answer mentions the parent.
        Answer("/progress", 200, """{ "definitionId": "random_daily_change_mood", "state": "Awarded", "progress": 2 }""", skip: 1);
        RunFrames(3);
        goals.QuestProgressedEvent(new QuestProgressedEventData { QuestId = "random_daily_change_mood", TotalProgress = 2 });
        Assert.Equal(["random_daily_change_mood 1", "random_daily_change_mood 2"], seen);
        Assert.Equal(1, Parent.Progress);

        // Neither of these sends a request: the first goal is already Awarded and the second is
        // not among the loaded quests. The count therefore stays at the two real steps.
        goals.QuestProgressedInClient(new DailyQuestClientProgressEvent("random_daily_change_mood"));
        goals.QuestProgressedInClient(new DailyQuestClientProgressEvent("daily_spend_diamonds"));
        Assert.Equal(2, Servers.Urls.Count(url => url.EndsWith("/progress", StringComparison.Ordinal)));
    }

    /// <summary>
    /// A refusal can mean that the client lags behind, so the progress is fetched again and its 2
    /// replaces the local 0.
    /// </summary>
    [Fact]
    public void A_goal_shows_what_the_backend_has_counted_though_it_refuses_the_step()
    {
        Load();
        Register<DailyQuestController>();
        Controllers.Get<DailyQuestController>().QuestProgressedInClient(new DailyQuestClientProgressEvent("random_daily_change_mood"));
        Answer("/progress", 409, "");
        RunFrames(3);
        // The request made by Load is the first for this address, so skip: 1 means the one that
        // follows the refusal.
        Answer("/quests?", 200, Progress.Replace("""mood", "state": "Active", "progress": 0""", """mood", "state": "Active", "progress": 2"""), skip: 1);
        RunFrames(3);

        Assert.True(QuestsDatabase.TryGetOnlineQuestData("random_daily_change_mood", out var goal));
        Assert.Equal(2, goal.Progress);
    }

    /// <summary>
    /// NewsMissedEvent makes the client fetch the progress again. Comparing it with the old state
    /// has to yield one event for the goal and one for the parent, the goal first.
    /// </summary>
    [Fact]
    public void Each_goal_that_was_reached_while_the_line_was_down_is_announced_once_also_the_one_for_all()
    {
        // With its target lowered from 3 to 1, the parent is reached by the single goal it has
        // here.
        Load(Definitions.Replace("""RandomDailyQuest", "target": 3""", """RandomDailyQuest", "target": 1"""));
        Register<DailyQuestController>();
        var seen = Record<DailyQuestBackendProgressedEvent, string>(e => $"{e.Quest.DefinitionId} {e.Quest.Progress}");

        EventBus.Instance.Publish(new NewsMissedEvent("me", CancellationToken.None));
        RunFrames(3);
        Answer("/quests?", 200, Progress.Replace("""mood", "state": "Active", "progress": 0""", """mood", "state": "Active", "progress": 2""")
            .Replace("""parent", "state": "Active", "progress": 0""", """parent", "state": "Active", "progress": 1"""), skip: 1);
        RunFrames(3);

        Assert.Equal(["random_daily_change_mood 2", "random_daily_parent 1"], seen);
    }

    /// <summary>
    /// The step arrives before anything is loaded, so the controller has to load first and send the
    /// step afterwards. The two queued answers serve the definitions and the progress, in that
    /// order.
    /// </summary>
    [Fact]
    public void The_first_step_of_a_day_counts_though_its_goals_are_not_loaded_yet()
    {
        Register<DailyQuestController>();
        Servers.Answer(200, Definitions).Answer(200, Progress);
        Controllers.Get<DailyQuestController>().QuestProgressedInClient(new DailyQuestClientProgressEvent("random_daily_change_mood"));
        RunFrames(4);
        Assert.Single(Servers.Urls, url => url.EndsWith("/progress", StringComparison.Ordinal));
    }

    /// <summary>
    /// Destroying the renderer has to release the relation lists it loaded; the check before it
    /// makes sure that there was something to release.
    /// </summary>
    [Fact]
    public void The_lists_of_goals_are_given_back_though_they_come_before_the_rest_and_the_popup_is_closed_meanwhile()
    {
        Write("daily_tasks", """{ "id": "goals" }""");
        (Assets.Assets[DailyQuestRelationConfigLoader.FixedGoals], Assets.Assets[DailyQuestRelationConfigLoader.RandomGoals]) = (new DailyUiToQuestRelation(), new DailyUiToQuestRelation());
        var goals = new SceneObject("goals", rect: true);
        goals.AddComponent<DailyQuestRenderer>();
        RunFrames(3);
        Assert.Contains(DailyQuestRelationConfigLoader.RandomGoals, Assets.InUse);

        goals.Destroy();
        RunFrames(3);
        Assert.Empty(Assets.InUse);
    }

    /// <summary>
    /// Either the flow machine or an ordinary screen is still loading when the player clicks. The
    /// conversation may start only after that, because words spoken earlier would find no listener
    /// or compete with a screen still on its way.
    /// </summary>
    [Theory]
    [InlineData("what hears the answer")]
    [InlineData("a screen that is no popup")]
    public void The_host_speaks_as_soon_as_all_has_loaded(string late)
    {
        Load();
        Assets.Assets["host"] = new QuestConversationMap { Rows = [new QuestMap { QuestId = "tour", QuestState = QuestState.Active, ConversationName = "tour_offer" }] };
        AddTemplate("IntroQuestFlowMachine", "{}");
        Write("spinner", """{ "id": "spinner" }""");
        // Only what is requested while IsSlow is set stays pending until Deliver. The map of the
        // host is requested later and loads normally, so the wait can come only from the one late
        // asset.
        Assets.IsSlow = true;
        if (late == "what hears the answer")
            QuestsHelper.LoadIntroQuestFlowMachine();
        else
            Open("spinner");
        Assets.IsSlow = false;

        // His words have no file here, so they end at once.
        var ended = new List<object?>();
        FlowEvents.Raised += (name, words) =>
        {
            if (name == VYXEvents.ConversationClosed)
                ended.Add(words);
        };
        var click = new OpenConversationWithQuestHandler();
        click.Init(new OpenConversationWithQuestStatusAction { map = "host" }, 1, 1, null!);
        click.Start();
        RunFrames(5);
        Assert.Empty(ended);

        Assets.Deliver();
        RunFrames(5);
        Assert.Equal(["tour_offer"], ended);
    }

    /// <summary>
    /// The object hides and shows itself within the setters of the quests, as no frame runs between
    /// a change and its assertion. The second quest hides it again, unless the date control quest
    /// is online.
    /// </summary>
    [Fact]
    public void Marelda_comes_after_her_first_quest_and_stays_after_the_second_only_while_the_days_last()
    {
        var marelda = new SceneObject("Marelda");
        marelda.AddComponent<CustomScriptForMarelda>();
        RunFrames(1);
        Assert.False(marelda.ActiveSelf);

        QuestManager.GetQuest("2024_easter_01").Completed = true;
        Assert.True(marelda.ActiveSelf);

        QuestManager.GetQuest("2024_easter_02").Completed = true;
        Assert.False(marelda.ActiveSelf);

        QuestManager.GetQuest("2024_easter_date_control").IsOnline = true;
        Assert.True(marelda.ActiveSelf);
    }

    [Fact]
    public void A_refused_quest_stays_as_it_was_and_is_not_called_accepted()
    {
        Load();
        var accepted = new List<object?>();
        FlowEvents.Raised += (name, id) =>
        {
            if (name == VYXEvents.QuestAccepted)
                accepted.Add(id);
        };
        var quest = QuestManager.GetQuest("walk");
        // The loaded progress has walk as Awarded, so both flags are taken back to make it a quest
        // that can still be accepted.
        quest.Awarded = quest.Completed = false;

        // A refusal ends the task without an exception, leaves the quest inactive and raises no
        // event. The second 409 lies ready in case another request follows within the twenty
        // frames.
        Servers.Answer(409).Answer(409);
        var work = quest.AcceptQuest();
        RunFrames(20);
        Assert.True(work.IsCompletedSuccessfully);
        Assert.False(quest.IsActive);
        Assert.Empty(accepted);

        // The empty object names no state, so the quest becomes active from the success of the
        // request itself.
        Servers.Answer(200, "{}");
        quest.AcceptQuest();
        RunFrames(2);
        Assert.True(quest.IsActive);
        Assert.Equal(["walk"], accepted);
        Assert.Equal("""{"state": "Active"}""", Servers.Sent[^1].Body);
    }

    /// <summary>
    /// The target of dance is 3 and its loaded progress is 1. The 3 in the answer to accepting must
    /// be taken over at once, otherwise the quest would look unfinished until the next load.
    /// </summary>
    [Fact]
    public void A_quest_that_begins_with_all_steps_done_can_be_paid_at_once()
    {
        Load();
        var dance = QuestManager.GetQuest("dance");
        dance.IsActive = false;

        Servers.Answer(200, """{ "quest": { "definitionId": "dance", "state": "Active", "progress": 3 }, "unlockedQuests": [], "parentQuest": null }""");
        dance.AcceptQuest();
        RunFrames(2);

        Assert.True(dance.CanComplete);
    }

    /// <summary>
    /// Paying tour is followed by a new load of definitions and progress, which is how encore,
    /// unknown until then, becomes Inactive and acceptable. The object fetched beforehand must be
    /// the one that is updated.
    /// </summary>
    [Fact]
    public void What_comes_after_a_quest_can_begin_as_soon_as_that_is_paid()
    {
        Load();
        var encore = QuestManager.GetQuest("encore");
        Assert.False(encore.CanAccept);

        Servers.Answer(200, "{}").Answer(200, Definitions).Answer(200, Progress.Replace("""{ "quests": [""", """{ "quests": [{ "definitionId": "encore", "state": "Inactive", "progress": 0 },"""));
        var paid = QuestManager.GetQuest("tour").Complete();
        RunFrames(5);

        Assert.True(Script.Finish(paid));
        Assert.True(encore.CanAccept);
    }

    /// <summary>
    /// Looks the data up on each use, so an assertion sees the current state, and throws when the
    /// goals were never loaded.
    /// </summary>
    private static PersonalQuestData Parent => QuestsDatabase.TryGetOnlineQuestData(QuestsDatabase.RandomDailyQuestParentId, out var parent) ? parent : throw new InvalidOperationException();

    /// <summary>
    /// Definitions must be queued before the progress, because queued answers are handed out in the
    /// order of the requests.
    /// </summary>
    private void Load(string definitions = Definitions)
    {
        Servers.Answer(200, definitions).Answer(200, Progress);
        QuestManager.TryGetQuest("tour");
        RunFrames(3);
    }

    /// <summary>
    /// Counts all matching requests in the order they were sent, answered ones included, hence
    /// skip. ElementAt throws when there is no such request, so each call also proves that the
    /// client has asked.
    /// </summary>
    private void Answer(string address, int status, string body, int skip = 0) =>
        Servers.Sent.Where(request => request.Url.Contains(address, StringComparison.Ordinal)).ElementAt(skip).Answer(status, body);
}
