using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>The accept button keeps the account, so that a player who clicks it out of habit does no harm.</summary>
public sealed class OpenDeleteAccountViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;

    public OpenDeleteAccountViewModel(ILocalizationManager texts, IEventBus eventBus)
    {
        this.eventBus = eventBus;
        Header = texts.Translate("ZEP_DELETE_ACCOUNT_TITLE");
        Body1 = texts.Translate("ZEP_DELETE_WARNING");
        Accept = texts.Translate("ZEP_KEEP_ACCOUNT");
        Decline = texts.Translate("ZEP_DELETE_ACCOUNT");
        ShowBackButton = true;
    }

    public override void AcceptAction() => Close();

    public override void DeclineAction()
    {
        Close();
        eventBus.Publish(new DeleteAccountConfirmationEvent());
    }

    public override void BackAction()
    {
        Close();
        eventBus.Publish(new OpenMoreAccountViewEvent());
    }
}
