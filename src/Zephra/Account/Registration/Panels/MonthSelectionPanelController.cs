/*
 * Lists the months held in the shared registration state and lets the player go on once one is
 * chosen. The choice travels in State, while the published MONTH_SELECTED event carries no month.
 * Clicks arrive through the static MonthRenderer.OnClick, which is subscribed from setup until
 * disposal.
 */
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks for the month of birth if the year alone does not tell whether the player is underage.</summary>
public sealed class MonthSelectionPanelController : RegistrationPanel
{
    private const string NextButton = "9ce2f6e4-6ba5-4e84-9d3b-413e18a17828";
    private const string MonthList = "a00ead13-e608-440a-b552-e2cbc9b4a019";
    private const string LoadableId = "0ae8a5dc-5061-4b7d-aba9-19e396d82978";

    private ButtonUI? nextButton;

    public static MonthSelectionPanelController Open() =>
        Open<MonthSelectionPanelController>(LoadableId, "month_selector_panel");

    protected override void SetupComponents()
    {
        base.SetupComponents();
        nextButton = this.OnClick(NextButton, () => Answer(new RegistrationEvent(RegistrationEventType.MONTH_SELECTED)));
        nextButton?.SetEnabled(State.CurrentSelectedMonthModel is not null);
        this.OnClick("close", GiveUp);
        MonthRenderer.OnClick += MonthSelected;
        List(MonthList, State.MonthModels);
    }

    protected override void OnDisposed()
    {
        MonthRenderer.OnClick -= MonthSelected;
        base.OnDisposed();
    }

    private void MonthSelected(MonthModel month)
    {
        // Runs while State still holds the previous month. If the same month is clicked again, the
        // renderer's Mark sets the flag back to true afterwards.
        State.CurrentSelectedMonthModel?.Selected = false;
        State.CurrentSelectedMonthModel = month;
        nextButton?.SetEnabled(true);
    }
}
