/*
 * Chooses the final question before a deletion. A member gets the VIP popup, first with a loading
 * model and then with the question that fits his subscription; others get the generic popup. That
 * one is also the fallback if the VIP popup does not open or the subscription cannot be read, so a
 * member is still asked.
 */
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Opens the last question before an account is deleted. VIP members also read what they would lose.</summary>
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
            // Whole days, rounded down: 2 days and 20 hours give 2.
            var daysLeft = (int)Math.Floor((membership.LastTierExpiry.UtcDateTime - time.GetServerTime()).TotalDays);
            var subscription = await subscriptions.GetActiveSubscription(CancellationToken.None);
            // The player may have closed the popup while the subscription was being read; then no
            // question follows.
            if (popup.IsAlive())
                popup.ViewModel = QuestionFor(subscription, daysLeft);
        }
        catch (Exception)
        {
            // If the subscription cannot be read, ask the simple question instead, unless the player has closed the popup meanwhile.
            if (!popup.IsAlive())
                return;

            popup.Close();
            ShowDefaultConfirmation();
        }
    }

    /// <summary>
    /// Without a subscription only the remaining days matter. Web has its own question, and other
    /// platforms share the mobile one, which is also told the platform.
    /// </summary>
    private static DeleteAccountVipViewModel QuestionFor(ISubscription? subscription, int daysLeft) => subscription?.PaymentPlatform switch
    {
        null => ViewModelFactory.Create<DeleteAccountVipViewModel>().WithContext(daysLeft),
        PaymentPlatform.Web => ViewModelFactory.Create<DeleteAccountWebSubscriberViewModel>().WithContext(daysLeft),
        { } platform => ViewModelFactory.Create<DeleteAccountMobileSubscriberViewModel>().WithContext(daysLeft, platform),
    };
}
