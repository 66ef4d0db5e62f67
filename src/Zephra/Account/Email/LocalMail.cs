using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Opens the latest mail of a backend that runs on this machine; such a backend does not really send mails.</summary>
public static class LocalMail
{
    private static string? Address => DataModels.Get<DiscoveryDataModel>().FindOutbox();

    public static bool IsOffered => Address is not null;

    public static void Open() => Ask().Detach("The mail did not open");

    private static async Task Ask()
    {
        var request = new OpenMailRequest(Address!);
        if (!await request.TrySend(CancellationToken.None))
            EventBus.Instance.Publish(Explain(request));
    }

    private static GenericErrorPopupEvent Explain(OpenMailRequest request) =>
        request.LacksBrowser ? new GenericErrorPopupEvent { Body = "ZEP_EMAIL_NO_BROWSER" }
        : request.IsTooSoon ? new GenericErrorPopupEvent { Title = "ZEP_EMAIL_OUTBOX", Body = "ZEP_EMAIL_TOO_SOON" }
        : new GenericErrorPopupEvent();
}
