namespace Vyx2.Quests;

/// <summary>A helper, such as an arrow or hand, that is shown in a step of the guided tour.</summary>
[Authored]
public sealed class IntroQuestUiEntry
{
    public IntroQuestUiId QuestUiId { get; set; }

    /// <summary>Asset key of the helper. Empty if the host's words are enough.</summary>
    public string UiToShowId { get; set; } = "";

    /// <summary>Id of the element on which the helper appears.</summary>
    public string PlaceToShowId { get; set; } = "";

    /// <summary>Id of the element beside which the step's conversation appears, if it differs from the helper's.</summary>
    public string AlignConversationToId { get; set; } = "";
}
