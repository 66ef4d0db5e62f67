namespace Vyx2.Quests;

/// <summary>One helper that a step shows.</summary>
[Authored]
public sealed class IntroQuestUiEntry
{
    public IntroQuestUiId QuestUiId { get; set; }

    /// <summary>The key of the helper's template; none where the host's words are enough.</summary>
    public string UiToShowId { get; set; } = "";

    /// <summary>Where it stands: the id of a part of the screen.</summary>
    public string PlaceToShowId { get; set; } = "";

    /// <summary>Where a conversation goes that belongs to the step, if not beside that place.</summary>
    public string AlignConversationToId { get; set; } = "";
}
