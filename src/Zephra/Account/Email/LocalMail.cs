using Zephra.Assets;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>
/// Knows where the backend's mails are, and opens those of a backend that runs on this machine: always the newest about the player and one question.
/// </summary>
public static class LocalMail
{
    public static MailPlace Place =>
        Addresses.FindOutbox() is not null ? MailPlace.ThisComputer
        : Addresses.FindMailsWithHost() is not null ? MailPlace.Host
        : MailPlace.Sent;

    public static bool IsOffered => Place == MailPlace.ThisComputer;

    private static DiscoveryDataModel Addresses => DataModels.Get<DiscoveryDataModel>();

    /// <summary>Opens the question for the player's parents.</summary>
    public static void OpenForParents() => Open("/parents");

    /// <summary>Opens the page on which the player's parents see and change what they have answered.</summary>
    public static void OpenAnswer() => Open("/answer");

    /// <summary>Opens the mail with which the player confirms his own address.</summary>
    public static void OpenForAddress() => Open("/address");

    /// <summary>Opens the mail for a new password.</summary>
    /// <param name="loginName">The name without its region; the region is that of the player's current country.</param>
    public static void OpenForPassword(string loginName) => Open("/password", new { culture = CurrentCountryModel.OrDefault.Culture, loginName });

    private static void Open(string path, object? loginOfStranger = null) => Ask(new OpenMailRequest(Addresses.FindOutbox() + path, loginOfStranger)).Detach("The mail did not open");

    private static async Task Ask(OpenMailRequest request)
    {
        if (!await request.TrySend(CancellationToken.None))
            EventBus.Instance.Publish(Explain(request));
    }

    private static GenericErrorPopupEvent Explain(OpenMailRequest request) =>
        request.LacksBrowser ? new GenericErrorPopupEvent { Body = "ZEP_EMAIL_NO_BROWSER" }
        : request.IsTooSoon ? new GenericErrorPopupEvent { Title = "ZEP_EMAIL_OUTBOX", Body = "ZEP_EMAIL_TOO_SOON" }
        : new GenericErrorPopupEvent();
}
