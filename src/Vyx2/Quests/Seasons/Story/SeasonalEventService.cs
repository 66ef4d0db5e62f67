/*
 * Keeps the server's last answer in its raw form and converts it on request.
 */
namespace Vyx2.Quests.Seasons;

public sealed class SeasonalEventService : ISeasonalEventService
{
    private SeasonalEventDTO[] records = [];
    private ConversationDTO[] pages = [];

    public async Task GetEventData(CancellationToken ct)
    {
        // A null answer leaves both arrays unchanged, whereas an array missing from an answer
        // becomes empty.
        if (await new GetSeasonalQuestDataRequest().Send(ct) is { } answer)
            (records, pages) = (answer.Base ?? [], answer.ConversationsPages ?? []);
    }

    public IReadOnlyList<IConversationModel> GetConversationData() => [.. pages.Select(SeasonalEventDataFactory.Create)];

    /// <summary>
    /// Each call creates new records, without conversation pages.
    /// </summary>
    public IReadOnlyList<ISeasonalEventModel> GetSeasonalEventFlow() => [.. records.Select(SeasonalEventDataFactory.Create)];
}
