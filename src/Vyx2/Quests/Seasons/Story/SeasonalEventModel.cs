/*
 * Holds one record of the story. Its values are fixed at creation except ConversationModel, which
 * SeasonalEventRepository fills in when a search first finds the record.
 */
namespace Vyx2.Quests.Seasons;

public sealed class SeasonalEventModel : ISeasonalEventModel
{
    public string? QuestId { get; init; }

    public string? PrioritizedQuestId { get; init; }

    public QuestPhase Phase { get; init; }

    public string? Conversation { get; init; }

    public IReadOnlyList<IConversationModel>? ConversationModel { get; set; }

    public string? Item { get; init; }

    public string? ItemAnimation { get; init; }

    public string? ItemContainer { get; init; }

    public string? Scene { get; init; }

    public bool Exclamation { get; init; }

    public QuestState QuestAction { get; init; }

    public IReadOnlyList<SeasonalEventTriggerName>? Triggers { get; init; }

    public string? HostImage { get; init; }

    public string? HostLocale { get; init; }

    public int Until { get; init; }

    public bool GoesOn { get; init; }

    public bool BeginsSeason { get; init; }

    /// <summary>
    /// Worked out at each read, so it can turn true while the record is in use. After the season,
    /// an Inactive record whose QuestAction is Active is too late; a FullyProgressed one is not,
    /// unless GoesOn is set.
    /// </summary>
    public bool IsTooLate => RunningSeason.IsOver && (GoesOn || (Phase == QuestPhase.Inactive && (Exclamation || QuestAction == QuestState.Active)));
}
