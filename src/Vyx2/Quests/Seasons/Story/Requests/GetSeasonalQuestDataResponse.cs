/*
 * Carries the story's records and conversation pages; either array may be null.
 */
namespace Vyx2.Quests.Seasons;

public sealed class GetSeasonalQuestDataResponse
{
    public SeasonalEventDTO[]? Base { get; init; }

    public ConversationDTO[]? ConversationsPages { get; init; }
}
