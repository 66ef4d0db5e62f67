using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks the last question, which tells a member what he would lose.</summary>
public sealed class DeleteAccountConfirmationEventHandler(IViewManager viewManager, ISubscriptionController subscriptions, ITimeService time)
    : IEventHandler<DeleteAccountConfirmationEvent>
{
    public void Execute(DeleteAccountConfirmationEvent e)
    {
        if (DataModels.Get<UserSession>().Profile is { IsMember: true, Membership: { } membership })
            HandleVipDeletion(membership).Detach("A member was not asked before his account is deleted");
        else
            ShowDefaultConfirmation();
    }

    private void ShowDefaultConfirmation() => viewManager.OpenGenericPopupAsync(AccountScreens.Layer, persistent: false, CancellationToken.None)
        .Show(GenericPopupViewModel () => ViewModelFactory.Create<DeleteAccountConfirmationViewModel>());

    private async Task HandleVipDeletion(Membership membership)
    {
        if (await viewManager.OpenVipPopupAsync(AccountScreens.Layer, CancellationToken.None) is not { } popup)
        {
            ShowDefaultConfirmation();
            return;
        }

        try
        {
            popup.ViewModel = ViewModelFactory.Create<DeleteAccountLoadingViewModel>();
            var daysLeft = (int)Math.Floor((membership.LastTierExpiry.UtcDateTime - time.GetServerTime()).TotalDays);
            var subscription = await subscriptions.GetActiveSubscription(CancellationToken.None);
            if (popup.IsAlive())
                popup.ViewModel = QuestionFor(subscription, daysLeft);
        }
        catch (Exception)
        {
            // The plain question does as well, unless he has gone back meanwhile.
            if (!popup.IsAlive())
                return;

            popup.Close();
            ShowDefaultConfirmation();
        }
    }

    private static DeleteAccountVipViewModel QuestionFor(ISubscription? subscription, int daysLeft) => subscription?.PaymentPlatform switch
    {
        null => ViewModelFactory.Create<DeleteAccountVipViewModel>().WithContext(daysLeft),
        PaymentPlatform.Web => ViewModelFactory.Create<DeleteAccountWebSubscriberViewModel>().WithContext(daysLeft),
        { } platform => ViewModelFactory.Create<DeleteAccountMobileSubscriberViewModel>().WithContext(daysLeft, platform),
    };
}
