/*
 * Routes a request to cancel by billing platform: phone subscriptions get a help article through
 * the event bus, and the others get the cancellation web page, opened with a credential. The web
 * branch runs detached, so Execute returns before that page is open.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Opens the page on which a subscription can be cancelled. The page depends on the platform that bills it.</summary>
public sealed class UnsubscribeEventHandler(IEventBus eventBus, IPaymentPages pages) : IEventHandler<UnsubscribeEvent>
{
    public void Execute(UnsubscribeEvent e)
    {
        // UDP shares the Android article, although VipMobileSubscriberViewModel gives it a
        // disclaimer of its own.
        if (e.SubscribedPaymentPlatform is PaymentPlatform.Android or PaymentPlatform.UDP)
            OpenArticle("android");
        else if (e.SubscribedPaymentPlatform == PaymentPlatform.IOS)
            OpenArticle("ios");
        else
            OpenUnsubscribeWebsite().Detach("The page that ends a subscription did not open");
    }

    private void OpenArticle(string platform) =>
        eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.Unsubscribe, platform)));

    private async Task OpenUnsubscribeWebsite()
    {
        try
        {
            // Awaited first, because the page takes the credential as a parameter. A
            // ServiceException leads to the error popup, while other exceptions go on to Detach.
            var credential = await pages.GetCredential(CancellationToken.None);
            pages.Open("Unsubscribe.html", ("accessToken", credential), ("profileId", DataModels.Get<UserSession>().Profile?.Id));
        }
        catch (ServiceException)
        {
            eventBus.Publish(new GenericErrorPopupEvent());
            Report.Error("Was not able to get valid access token");
        }
    }
}
