namespace Vyx2.Quests.Seasons;

public interface ISeasonalEventService
{
    /// <summary>Fetches the story. A failure leaves what was there.</summary>
    Task GetEventData(CancellationToken ct);

    IReadOnlyList<IConversationModel> GetConversationData();

    IReadOnlyList<ISeasonalEventModel> GetSeasonalEventFlow();
}
