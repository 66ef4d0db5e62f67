using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A backend on this machine sends no mail, but can open the latest one here.</summary>
public static class LocalMail
{
    private static string? Address => DataModels.Get<DiscoveryDataModel>().FindOutbox();

    public static bool IsOffered => Address is not null;

    public static void Open() => Ask().Detach("The mail did not open");

    private static async Task Ask()
    {
        if (!await new OpenMailRequest(Address!).TrySend(CancellationToken.None))
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
    }
}
