/*
 * Receives a record as the server sends it. Phase, QuestAction and Triggers are names in text
 * form, which SeasonalEventDataFactory converts to enums when it creates the SeasonalEventModel.
 */
namespace Vyx2.Quests.Seasons;

/// <summary>A record of the season's story in the server's format.</summary>
public sealed class SeasonalEventDTO
{
    public string? QuestId { get; init; }

    public string? PrioritizedQuestId { get; init; }

    public string? Phase { get; init; }

    public string? Conversation { get; init; }

    public string? Item { get; init; }

    public string? ItemAnimation { get; init; }

    public string? ItemContainer { get; init; }

    public string? Scene { get; init; }

    public bool Exclamation { get; init; }

    public string? QuestAction { get; init; }

    /// <summary>
    /// Several names are separated by commas without spaces, because a name with a space is not
    /// recognized.
    /// </summary>
    public string? Triggers { get; init; }

    public string? HostImage { get; init; }

    public string? HostLocale { get; init; }

    public int Until { get; init; }

    public bool GoesOn { get; init; }

    public bool BeginsSeason { get; init; }
}
