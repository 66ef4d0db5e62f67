/*
 * Sends the player to the place where his subscription can be ended. For the mobile stores that is
 * a help article, because the store does the billing; for other platforms it is a web page that
 * receives the player's token and profile. Each way ends in a URLEvent.
 */
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A subscription is ended where it is billed.</summary>
public sealed class UnsubscribeEventHandler(IEventBus eventBus) : IEventHandler<UnsubscribeEvent>
{
    public void Execute(UnsubscribeEvent e)
    {
        // UDP shares the article for Android.
        if (e.SubscribedPaymentPlatform is PaymentPlatform.Android or PaymentPlatform.UDP)
            OpenArticle("android");
        else if (e.SubscribedPaymentPlatform == PaymentPlatform.IOS)
            OpenArticle("ios");
        else
            OpenUnsubscribeWebsite().Detach("The page that ends a subscription did not open");
    }

    private void OpenArticle(string platform) => Open(GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.Unsubscribe, platform));

    private async Task OpenUnsubscribeWebsite()
    {
        // The renewal has to finish before the session is read, or the address could carry an
        // expired token. The pattern also requires that token and profile id are present.
        if (await Services.LoginService.RenewAuthenticationIfExpired(CancellationToken.None)
            && DataModels.Get<UserSession>() is { Token.AccessToken: { } token, Profile.Id: { } profileId })
        {
            var payments = DataModels.Get<DiscoveryDataModel>().GetPayments();
            // Both values are escaped, because characters such as + or & would change the meaning
            // of the query: a + is sent as %2B.
            Open($"{payments}/Unsubscribe.html?accessToken={Uri.EscapeDataString(token)}&profileId={Uri.EscapeDataString(profileId)}");
            return;
        }

        // Reached when the renewal fails and also when the token or the profile id is null.
        eventBus.Publish(new GenericErrorPopupEvent());
        ServiceLocator.GetInstance<ILogIt>().LogError("Was not able to get valid access token");
    }

    private void Open(string address) => eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, address));
}
