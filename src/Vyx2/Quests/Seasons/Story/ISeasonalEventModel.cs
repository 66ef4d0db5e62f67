namespace Vyx2.Quests.Seasons;

/// <summary>What is shown in one place while a quest is in one phase, and what comes of it.</summary>
public interface ISeasonalEventModel
{
    string? QuestId { get; }

    /// <summary>A quest that keeps this one back while it has something to show itself.</summary>
    string? PrioritizedQuestId { get; }

    QuestPhase Phase { get; }

    string? Conversation { get; }

    /// <summary>The pages of the conversation; none where it has none.</summary>
    IReadOnlyList<IConversationModel>? ConversationModel { get; set; }

    /// <summary>A prop that the place has already, or else one to load.</summary>
    string? Item { get; }

    string? ItemAnimation { get; }

    string? ItemContainer { get; }

    string? Scene { get; }

    bool Exclamation { get; }

    /// <summary>Where the end of the conversation takes the quest.</summary>
    QuestState QuestAction { get; }

    IReadOnlyList<SeasonalEventTriggerName>? Triggers { get; }

    string? HostImage { get; }

    /// <summary>What the host says when the phase is over; where nothing else is to happen anywhere, when it begins.</summary>
    string? HostLocale { get; }

    /// <summary>The day of the month from which it does not fit any more; 0 for one that always does.</summary>
    int Until { get; }

    /// <summary>Whether the end of its conversation opens what the same character says next.</summary>
    bool GoesOn { get; }
}
