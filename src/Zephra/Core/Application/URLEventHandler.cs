using Zephra.UI;

namespace Zephra.Core;

public class URLEventHandler : IEventHandler<URLEvent>
{
    private static readonly StaticState<int> UsedPresses = new(() => 0);

    public void Execute(URLEvent e)
    {
        if (e.Type == URLEventType.OPEN_URL)
            HandleOpenURL(e);
    }

    /// <summary>Opens a web page, also without a click. If the machine can't, the player gets the address.</summary>
    public static async Task Open(string address)
    {
        if (await OpenURLPlugin.OpenUrl(address))
            return;

        await GenericPopupBuilder.Create()
            .WithHeader("ZEP_ERROR_TITLE")
            .WithBody("ZEP_PAGE_NOT_OPENED")
            .WithAcceptButton("ZEP_COPY_ADDRESS", _ => App.Platform.ClipboardText = address)
            .WithCustomCornerDecoStyle("deco_oops")
            .WithCloseOnOverlayClick()
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Critical), PersistentState.NOT_PERSISTANT, CancellationToken.None);
    }

    /// <summary>
    /// Opens a web page. Addresses may come from news and services, so all but http and https are refused. Buttons are content too, and can press themselves:
    /// each click or key opens one page at most, however late its address comes.
    /// </summary>
    protected virtual void HandleOpenURL(URLEvent e)
    {
        if (App.Input.Presses == UsedPresses.Value)
        {
            Log.Warning("A page that nobody has asked for was not opened.");
            return;
        }

        UsedPresses.Value = App.Input.Presses;
        if (Uri.TryCreate(e.TargetURL, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp))
            Open(e.TargetURL!).Detach("The player was not told that a page did not open");
        else
            Report.Error("An address that is no page of the web was not opened.");
    }
}
