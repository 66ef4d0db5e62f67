/*
 * Tells the player that the account is deleted and how long the grace period lasts, and publishes
 * the logout once the popup is accepted.
 */
using Zephra.Assets;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

public sealed class AccountDeletedViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;

    public AccountDeletedViewModel(ILocalizationManager texts, IEventBus eventBus)
    {
        this.eventBus = eventBus;
        Header = texts.Translate("ZEP_ACCOUNT_DELETED_TITLE");
        // KnowsAdditions chooses between two texts; both take the grace period as {0}.
        Body1 = texts.Translate(
            DataModels.Get<DiscoveryDataModel>().KnowsAdditions ? "ZEP_ACCOUNT_DELETED_TEXT{0}" : "ZEP_ACCOUNT_DELETED_ASK{0}", [AccountConstants.DELETED_GRACE_PERIOD]);
        Body2 = texts.Translate("ZEP_YOULL_BE_LOGGED_OUT");
        Accept = texts.Translate("OK");
    }

    public override void AcceptAction()
    {
        Close();
        eventBus.Publish(new LogoutEvent(LogoutEventType.LOGOUT));
    }
}
