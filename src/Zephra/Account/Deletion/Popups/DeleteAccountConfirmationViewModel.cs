/*
 * Asks a second time before the account is deleted; only the decline button publishes
 * DeleteAccountEvent.
 */
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <inheritdoc cref="OpenDeleteAccountViewModel"/>
public sealed class DeleteAccountConfirmationViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;

    public DeleteAccountConfirmationViewModel(ILocalizationManager texts, IEventBus eventBus)
    {
        this.eventBus = eventBus;
        Header = texts.Translate("ZEP_UNSUBSCRIBE_ARE_YOU_SURE_TITLE");
        Body1 = texts.Translate("ZEP_DELETE_SURE_SURE");
        Accept = texts.Translate("ZEP_NOT_NOW");
        Decline = texts.Translate("ZEP_YES_SURE");
        CornerDecoStyleName = "deco_question";
    }

    public override void AcceptAction() => Close();

    /// <summary>
    /// Decline carries the "yes" text, so the button texts and the two actions must be changed
    /// together, or a player who wants to keep the account would delete it.
    /// </summary>
    public override void DeclineAction()
    {
        Close();
        eventBus.Publish(new DeleteAccountEvent());
    }
}
