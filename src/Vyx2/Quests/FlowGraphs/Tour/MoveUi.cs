/*
 * Run stores the target and subscribes to the popup's OnLoaded, and Move does the placing when
 * that event comes, provided the popup then has a top level.
 */
namespace Vyx2.Quests;

/// <summary>Moves a conversation next to the control it is about, as soon as it is shown.</summary>
public sealed class MoveUi : ActionUnit
{
    private readonly ValueInput<ConversationPopup?> conversationPopup;
    private readonly ValueInput<IntroQuestUiId> uiId;
    private readonly ValueInput<string> questIdString;
    private (IntroQuestUiId Step, string Place) pending;

    public MoveUi()
    {
        conversationPopup = AddValueInput<ConversationPopup?>("ConversationPopup");
        uiId = AddValueInput("UI ID", IntroQuestUiId.none);
        questIdString = AddValueInput("QuestIdString", "");
    }

    protected override void Run()
    {
        // A connected input is recalculated at each read, so both values are taken when the flow
        // enters, not when the popup loads.
        pending = (uiId.Value, questIdString.Value);
        conversationPopup.Value!.OnLoaded += Move;
    }

    private void Move(ConversationPopup popup)
    {
        var (step, place) = pending;
        pending = (IntroQuestUiId.none, "");
        if (popup.TopLevel is not { } conversation)
            return;

        // The step counts only if the place string is null or empty.
        if (string.IsNullOrEmpty(place))
            IntroQuestUiDb.MoveUi(conversation, step);
        else
            IntroQuestUiDb.MoveUi(conversation, place);
    }
}
