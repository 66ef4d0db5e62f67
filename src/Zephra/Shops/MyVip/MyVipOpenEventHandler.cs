/*
 * Opens the membership popup with content that suits how the player pays. Execute passes
 * non-members on through MyVipIsNotVipEvent; for members, Open asks for the active subscription,
 * HandlePlatform picks the view model by payment platform, and CreateView puts it into the popup.
 */
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Shops;

public sealed class MyVipOpenEventHandler(ISubscriptionController subscriptions, IViewManager viewManager, IEventBus eventBus)
    : IEventHandler<MyVipOpenEvent>
{
    public void Execute(MyVipOpenEvent e)
    {
        // The membership object is required as well as IsMember, because the view models are built
        // from it.
        if (DataModels.Get<UserSession>().Profile is { IsMember: true, Membership: { } membership })
            Open(membership).Detach("The membership was not shown");
        else
            eventBus.Publish(new MyVipIsNotVipEvent());
    }

    /// <summary>
    /// Swaps the model of the popup that is already open instead of opening a second one.
    /// </summary>
    private static void OpenWebUnsubscribeView(MyVipPopupView view, Membership membership) =>
        view.ViewModel = ViewModelFactory.Create<VipWebUnSubscribeViewModel>().WithContext(membership);

    private async Task Open(Membership membership)
    {
        try
        {
            // A member can have no active subscription; he then sees his membership without one.
            await (await subscriptions.GetActiveSubscription(CancellationToken.None) is { } subscription
                ? HandlePlatform(subscription, membership)
                : CreateView(_ => ViewModelFactory.Create<VipNoSubscriptionViewModel>().WithContext(membership)));
        }
        catch (ServiceException problem)
        {
            // Only service failures lead to the error popup; other exceptions are left to Detach
            // in Execute.
            Report.Exception(problem);
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }

    private Task HandlePlatform(ISubscription subscription, Membership membership)
    {
        switch (subscription.PaymentPlatform)
        {
            case PaymentPlatform.Web:
                // The model's callback needs the opened view, which is why CreateView hands the
                // view to the function that makes the model.
                return CreateView(view =>
                    ViewModelFactory.Create<VipWebSubscriberViewModel>().WithContext(() => OpenWebUnsubscribeView(view, membership), subscription));
            case PaymentPlatform.Android or PaymentPlatform.IOS or PaymentPlatform.UDP:
                return CreateView(_ => ViewModelFactory.Create<VipMobileSubscriberViewModel>().WithContext(subscription));
            default:
                // An unknown platform is reported and shown as a general error, without opening
                // the membership popup. A new platform needs a case above.
                Report.Error($"{nameof(MyVipOpenEventHandler)}.{nameof(HandlePlatform)}::Unknown Platform: {subscription.PaymentPlatform}");
                eventBus.Publish(new GenericErrorPopupEvent());
                return Task.CompletedTask;
        }
    }

    private async Task CreateView(Func<MyVipPopupView, VipPopupViewModelBase> createModel)
    {
        // The model is made only once the view exists; without a view nothing happens.
        if (await viewManager.OpenVipPopupAsync(AccountScreens.Layer, CancellationToken.None) is { } view)
            view.ViewModel = createModel(view);
    }
}
