/*
 * Opens a popup and waits for it, while the button callbacks note which exit was chosen. That exit
 * is returned once the wait is over.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Asks the player a question. There is an exit for each of the two answers; if he gives none, the flow ends.</summary>
public sealed class ShowGenericPopupWithReturns : WaitingUnit
{
    private readonly ControlOutput declined;
    private readonly ValueInput<string> title;
    private readonly ValueInput<string> body;
    private readonly ValueInput<string> acceptLabel;
    private readonly ValueInput<string> declineLabel;
    private readonly ValueInput<bool> closeOnClickOutside;
    private readonly ValueInput<PersistentState> persistent;

    public ShowGenericPopupWithReturns()
    {
        // Lines for a refusal stand under this key in the graph file. FlowReader lets only a
        // unit's first exit lead on to the next line.
        declined = AddControlOutput("declineOutputTrigger");
        title = AddValueInput("Title", "");
        body = AddValueInput("Body", "");
        acceptLabel = AddValueInput("Accept button label", "OK");
        declineLabel = AddValueInput("Decline button label", "");
        closeOnClickOutside = AddValueInput("Close on Click outside", false);
        persistent = AddValueInput("Persistent?", PersistentState.NOT_PERSISTANT);
    }

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        // Stays null when no button is pressed, for example after a click outside the popup.
        ControlOutput? answer = null;
        var builder = GenericPopupBuilder.Create().WithHeader(title.Value).WithBody(body.Value).WithAcceptButton(acceptLabel.Value, _ => answer = Exit);
        // An empty label, which is the default, leaves this button out, and then the flow cannot
        // take the declined exit.
        if (declineLabel.Value.Length > 0)
            builder.WithDeclineButton(declineLabel.Value, _ => answer = declined);
        if (closeOnClickOutside.Value)
            builder.WithCloseOnOverlayClick();
        // The callbacks set the answer during this wait, so it must be read afterwards.
        await builder.OpenAndWait(persistent.Value, end);
        return answer;
    }
}
