namespace Vyx2.Quests.Seasons;

public interface ISeasonalEventService
{
    /// <summary>Loads the story from the server. If that fails, the previous data are kept.</summary>
    Task GetEventData(CancellationToken ct);

    IReadOnlyList<IConversationModel> GetConversationData();

    IReadOnlyList<ISeasonalEventModel> GetSeasonalEventFlow();
}
