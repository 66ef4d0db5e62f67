namespace Vyx2.Quests.Seasons;

/// <summary>A record of the season's story: what is shown in a place while a quest is in a certain phase, and what follows from it.</summary>
public interface ISeasonalEventModel
{
    string? QuestId { get; }

    /// <summary>Id of another quest. While that one has something to show, this record is not shown.</summary>
    string? PrioritizedQuestId { get; }

    QuestPhase Phase { get; }

    string? Conversation { get; }

    /// <summary>The pages of the conversation. Null if the record has none.</summary>
    IReadOnlyList<IConversationModel>? ConversationModel { get; set; }

    /// <summary>Name of the prop to show: a child of the container or, if there is none, an asset to load.</summary>
    string? Item { get; }

    string? ItemAnimation { get; }

    string? ItemContainer { get; }

    string? Scene { get; }

    bool Exclamation { get; }

    /// <summary>The state that the quest gets at the end of the conversation.</summary>
    QuestState QuestAction { get; }

    IReadOnlyList<SeasonalEventTriggerName>? Triggers { get; }

    string? HostImage { get; }

    /// <summary>
    /// Localisation key of what the host says when the phase ends. If the record has no place and no conversation, he says it when the phase begins.
    /// </summary>
    string? HostLocale { get; }

    /// <summary>Day of the month from which the record is no longer shown. 0 for no limit.</summary>
    int Until { get; }

    /// <summary>Whether the character's next conversation starts right after this one.</summary>
    bool GoesOn { get; }

    /// <summary>Whether the season begins with this conversation.</summary>
    bool BeginsSeason { get; }

    /// <summary>Whether the conversation gives a new task, or leads to who gives it, though the story is over. The task would be gone in the next room.</summary>
    bool IsTooLate { get; }
}
