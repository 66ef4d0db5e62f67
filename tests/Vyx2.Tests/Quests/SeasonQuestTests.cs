/*
 * Tests the quests of a season, from the service and its repository up to the conditions and scene
 * objects that depend on them. The controller hands out one object for each quest and updates it
 * from later answers, so holders learn of changes through PropertyChanged. Clearing the repository
 * ends that identity, and answers still on their way are dropped. Get is the way to a quest here:
 * with a progress text it queues the two answers of a load, without one it relies on what is
 * cached.
 */
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Zephra.Net;
using Zephra.Tests.Net;

namespace Vyx2.Tests.Quests;

public sealed class SeasonQuestTests : FlowFixture
{
    private const string Definitions = """
        { "questDefinitions": [{ "definitionId": "feast", "target": 2, "children": [{ "definitionId": "lantern", "target": 1 }] }, { "definitionId": "later", "requiredQuestId": "feast" }] }
        """;

    private readonly IQuestController quests;

    public SeasonQuestTests()
    {
        Environments.Discover("quests");
        // The three registrations must come before the controller is resolved, since the injector
        // builds it from them.
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IQuestService, QuestService>();
        injector.Register<IQuestRepository, QuestRepository>();
        injector.Register<IQuestController, QuestController>();
        quests = ServiceLocator.GetInstance<IQuestController>();
    }

    [Fact]
    public void A_quest_of_the_season_is_one_object_that_follows_the_service_until_the_player_leaves()
    {
        var feast = Get("feast", """{ "quests": [{ "definitionId": "feast", "state": "Active", "progress": 1, "children": [{ "definitionId": "lantern", "state": "Awarded", "progress": 1 }] }] }""");
        var changes = new List<string?>();
        // Subscribing after the first load keeps that load's changes out of the list.
        feast.PropertyChanged += (_, change) => changes.Add(change.PropertyName);
        Assert.Equal((QuestPhase.Active, QuestPhase.Awarded), (feast.Phase, feast.Children["lantern"].Phase));

        Servers.Answer(200, """{ "definitionId": "feast", "state": "Active", "progress": 2 }""");
        quests.ProgressQuest(feast, CancellationToken.None);
        RunFrames(2);
        // Progress 2 meets the target of 2, so the phase changes though the state in the answer is
        // still Active. Listeners hear of the progress before the phase.
        Assert.Equal((QuestPhase.FullyProgressed, "Progress Phase"), (feast.Phase, string.Join(' ', changes)));

        Servers.Answer(200, """{ "quest": { "definitionId": "feast", "state": "Awarded", "progress": 2 }, "unlockedQuests": [{ "definitionId": "later", "state": "Inactive" }] }""");
        quests.ChangeQuestState(feast, Vyx2.Quests.Seasons.QuestState.Complete, CancellationToken.None);
        RunFrames(2);
        Assert.Equal((QuestPhase.Awarded, QuestPhase.Inactive), (feast.Phase, Get("later").Phase));
        // Definitions, progress, the step and the change of state make four requests. The quest
        // later was unlocked by the last answer and needed none of its own.
        Assert.Equal(4, Servers.Sent.Count);

        ServiceLocator.GetInstance<IQuestRepository>().ClearCache();
        // After the clearing a new object is made, and a quest without progress has the phase
        // None.
        Assert.NotSame(feast, Get("feast", """{ "quests": [] }"""));
        Assert.Equal(QuestPhase.None, Get("feast").Phase);
    }

    /// <summary>
    /// Both requests are open when the cache is cleared. If their answers were kept, the next Get
    /// would find feast Active instead of asking again and getting Inactive.
    /// </summary>
    [Fact]
    public void An_answer_about_the_last_season_is_not_kept_for_the_next_one()
    {
        quests.GetQuests(CancellationToken.None);
        RunFrames(1);
        ServiceLocator.GetInstance<IQuestRepository>().ClearCache();
        Servers.Sent[0].Answer(200, Definitions);
        Servers.Sent[1].Answer(200, """{ "quests": [{ "definitionId": "feast", "state": "Active" }] }""");
        RunFrames(3);

        Assert.Equal(QuestPhase.Inactive, Get("feast", """{ "quests": [{ "definitionId": "feast", "state": "Inactive" }] }""").Phase);
    }

    /// <summary>
    /// The object fetched before the interruption must itself move from 1 to 2, which meets its
    /// target, since its holders do not fetch it again.
    /// </summary>
    [Fact]
    public void A_quest_of_the_season_shows_what_was_counted_while_the_line_was_down()
    {
        var feast = Get("feast", """{ "quests": [{ "definitionId": "feast", "state": "Active", "progress": 1 }] }""");
        Servers.Answer(200, Definitions).Answer(200, """{ "quests": [{ "definitionId": "feast", "state": "Active", "progress": 2 }] }""");

        EventBus.Instance.Publish(new NewsMissedEvent("me", CancellationToken.None));
        RunFrames(4);

        Assert.Equal(QuestPhase.FullyProgressed, feast.Phase);
    }

    /// <summary>
    /// The condition on the unknown quest fails in each row. The first and last rows pass through
    /// feast alone, the last because an inverted condition holds when the quest is not Active. The
    /// second row fails because all conditions are needed.
    /// </summary>
    [Theory]
    [InlineData(true, false, false, true)]
    [InlineData(true, false, true, false)]
    [InlineData(false, false, false, false)]
    [InlineData(false, true, false, true)]
    public void Conditions_hold_for_any_or_for_all_and_may_be_turned_round(bool isActive, bool isInverted, bool needsAll, bool expected)
    {
        Get("feast", $$"""{ "quests": [{ "definitionId": "feast", "state": "{{(isActive ? "Active" : "Inactive")}}" }] }""");
        var conditions = new QuestsStateConditionDefinition
        {
            ShouldActOnAnyConditionMet = !needsAll,
            Conditions = [new() { QuestId = "unknown" }, new() { QuestId = "feast", State = Vyx2.Quests.Seasons.QuestState.Active, IsInverted = isInverted }],
        };
        Assert.Equal(expected, Script.Finish(QuestStateConditionChecker.CheckForConditions(CancellationToken.None, conditions)));
    }

    /// <summary>
    /// Showing depends on one quest and hiding on another, and hiding wins: at the end open is
    /// still active, yet the object disappears.
    /// </summary>
    [Fact]
    public void An_object_follows_its_quest_and_the_one_that_takes_it_away()
    {
        AddTemplate("guest", """
            { "name": "Guest", "components": [{ "type": "QuestObjectVisibilityController", "fields": { "questId": "open", "questIdInvisible": "gone", "stateInvisible": "Completed" } }] }
            """);
        Servers.Answer(200, "{}").Answer(200, """{ "quests": [{ "definitionId": "open", "state": "Inactive" }, { "definitionId": "gone", "state": "Inactive" }] }""");
        var guest = ((SceneObject)Assets.Assets["guest"]).Instantiate();
        RunFrames(4);
        Assert.False(guest.ActiveSelf);

        QuestManager.GetQuest("open").IsActive = true;
        RunFrames(2);
        Assert.True(guest.ActiveSelf);

        QuestManager.GetQuest("gone").Completed = true;
        RunFrames(2);
        Assert.False(guest.ActiveSelf);
    }

    /// <summary>
    /// Pass a progress text only when a load is due, otherwise its answers stay queued and go to
    /// later requests. The task has to finish within the three frames, as Result waits for it.
    /// </summary>
    private IQuest Get(string id, string? progress = null)
    {
        if (progress is not null)
            Servers.Answer(200, Definitions).Answer(200, progress);
        var quest = quests.GetQuest(id, CancellationToken.None);
        RunFrames(3);
        return quest.Result!;
    }
}
