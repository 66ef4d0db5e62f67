/*
 * Reads its inputs when the flow arrives and passes them to the popup helper, without handling the
 * player's click; ShowGenericPopupWithReturns is the unit that waits for an answer.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows the player a message with a single button.</summary>
public sealed class ShowGenericPopup : ActionUnit
{
    private readonly ValueInput<string> title;
    private readonly ValueInput<string> body;
    private readonly ValueInput<string> buttonLabel;
    private readonly ValueInput<bool> closeOnClickOutside;
    private readonly ValueInput<PersistentState> persistent;

    public ShowGenericPopup()
        : base("inputTrigger", "outputTrigger")
    {
        // Graph files use these keys exactly as written, spaces and question mark included, so a
        // renamed key makes FlowReader refuse the files that set it.
        title = AddValueInput("Title", "");
        body = AddValueInput("Body", "");
        buttonLabel = AddValueInput("Button label", "OK");
        closeOnClickOutside = AddValueInput("Close on Click outside", false);
        persistent = AddValueInput("Persistent?", PersistentState.NOT_PERSISTANT);
    }

    protected override void Run() =>
        GenericPopupHelper.ShowPopup(title.Value, body.Value, buttonLabel.Value, closeOnClickOutside.Value, persistent.Value);
}
