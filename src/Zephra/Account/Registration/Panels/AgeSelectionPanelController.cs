/*
 * Lists the years from the registration state and lets the player go on once one is chosen. A
 * click on a row publishes YEAR_SELECTED with that year, and the next button then answers with
 * VALIDATE_USER_AGE. The age itself is not checked here.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks for the year of birth.</summary>
public sealed class AgeSelectionPanelController : RegistrationPanel
{
    private const string NextButton = "b377bda8-10eb-4489-9aac-244682efdf35";
    private const string CloseButton = "a24029f9-cbfc-4e7a-98c2-fd7f4ea7a98a";
    private const string YearList = "854c7f4c-c72e-4be7-b331-311ed1383582";
    private const string LoadableId = "e0f5bd13-7951-4a5e-acf7-9f586ca5201e";

    private ButtonUI? nextButton;

    public static AgeSelectionPanelController Open() => Open<AgeSelectionPanelController>(LoadableId, "age_selector_panel");

    protected override void SetupComponents()
    {
        base.SetupComponents();
        nextButton = this.OnClick(NextButton, () => Answer(new RegistrationEvent(RegistrationEventType.VALIDATE_USER_AGE)));
        // If a year was chosen earlier, the player can go on at once.
        nextButton?.SetEnabled(State.CurrentSelectedAgeModel is not null);
        this.OnClick(CloseButton, Cancel);
        // The event belongs to the AgeRenderer type, not to a single row, so one subscription
        // covers the whole list.
        AgeRenderer.OnClick += AgeSelected;
        List(YearList, State.AgeModels);
    }

    protected override void OnDisposed()
    {
        // Without this, the type's event would keep the disposed panel alive and go on calling it.
        AgeRenderer.OnClick -= AgeSelected;
        base.OnDisposed();
    }

    private void AgeSelected(AgeModel year)
    {
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.YEAR_SELECTED, year));
        // A selection can't be undone here, so the button stays enabled.
        nextButton?.SetEnabled(true);
    }

    private void Cancel()
    {
        // Closing the panel ends the registration path in the analytics before the registration is
        // given up.
        Managers.AnalyticsPathManager.EndPath(QuillfenPathConstants.PATH_REGISTRATION);
        GiveUp();
    }
}
