/*
 * Tests how the records of a seasonal story are read and found. The factory turns loose strings
 * into typed values and gives up only the value it cannot read. The repository joins records with
 * the pages of their conversation and looks them up by container or quest; before Initialized and
 * after Clear it answers with an empty list.
 */
using Newtonsoft.Json;
using Vyx2.Quests.Seasons;

namespace Vyx2.Tests.Quests;

public sealed class SeasonStoryTests
{
    [Fact]
    public void What_the_game_does_not_know_costs_only_its_own_value()
    {
        // An unknown type falls back to Normal and a layout given as a digit to None. Page numbers
        // left out become -1, or 1 for the accepted page, and the gap between two commas stays as
        // an empty tag, so positions are kept.
        var page = SeasonalEventDataFactory.Create(JsonConvert.DeserializeObject<ConversationDTO>("""{ "type": "shop", "layout": "2", "boyTags": "hat,,shoe" }""")!);
        var record = SeasonalEventDataFactory.Create(new SeasonalEventDTO
        {
            QuestId = "thread", Phase = "active", QuestAction = "Awarded", Triggers = "OpenSeasonalHighscoreView,OpenTheDoor,OpenSeasonalProgressView",
        });

        Assert.Equal((ConversationViewType.Normal, ConversationViewLayout.None, -1, 1, -1), (page.Type, page.Layout, page.NextPageId, page.AcceptedPage, page.DeclinedPage));
        Assert.Equal(["hat", "", "shoe"], page.BoyTags!);
        // Case matters: the lower-case phase is not recognized and becomes None, while the action
        // beside it is still read.
        Assert.Equal((QuestPhase.None, QuestState.Awarded), (record.Phase, record.QuestAction));
        // The unknown trigger in the middle is dropped and the others keep their order. An empty
        // text gives null rather than an empty list.
        Assert.Equal([SeasonalEventTriggerName.OpenSeasonalHighscoreView, SeasonalEventTriggerName.OpenSeasonalProgressView], record.Triggers);
        Assert.Null(SeasonalEventDataFactory.Create(new SeasonalEventDTO { Triggers = "" }).Triggers);
    }

    [Fact]
    public async Task Places_find_their_records_with_all_pages_and_forget_them_after_the_logout()
    {
        var story = new SeasonalEventRepository(new Story());
        Assert.Empty(story.GetSeasonalEventByContainerName("Lamp"));

        await story.Initialized(CancellationToken.None);

        var (talking, silent, lost) = (story.GetSeasonalEventByContainerName("Lamp")[0], story.GetSeasonalEventByQuestId("b")[0], story.GetSeasonalEventByQuestId("c")[0]);
        // Both pages of hello are found though a page of bye stands between them. A record without
        // a conversation has null, while one naming an unknown conversation has an empty list.
        Assert.Equal([0, 1], talking.ConversationModel!.Select(page => page.PageId));
        Assert.Null(silent.ConversationModel);
        Assert.Empty(lost.ConversationModel!);
        story.Clear();
        Assert.Empty(story.GetSeasonalEventByContainerName("Lamp"));
    }

    private sealed class Story : ISeasonalEventService
    {
        public Task GetEventData(CancellationToken ct) => Task.CompletedTask;

        public IReadOnlyList<IConversationModel> GetConversationData() =>
            [new ConversationModel { Id = "hello" }, new ConversationModel { Id = "bye" }, new ConversationModel { Id = "hello", PageId = 1 }];

        public IReadOnlyList<ISeasonalEventModel> GetSeasonalEventFlow() =>
        [
            new SeasonalEventModel { QuestId = "a", ItemContainer = "Lamp", Conversation = "hello" },
            new SeasonalEventModel { QuestId = "b", ItemContainer = "Lamp" },
            new SeasonalEventModel { QuestId = "c", Conversation = "nothing" },
        ];
    }
}
