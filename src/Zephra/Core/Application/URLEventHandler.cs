namespace Zephra.Core;

public class URLEventHandler : IEventHandler<URLEvent>
{
    public void Execute(URLEvent e)
    {
        if (e.Type == URLEventType.OPEN_URL)
            HandleOpenURL(e);
    }

    /// <summary>Addresses come from news and services too, so that anything but a page of the web is refused.</summary>
    protected virtual void HandleOpenURL(URLEvent e)
    {
        if (Uri.TryCreate(e.TargetURL, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp))
            OpenURLPlugin.OpenUrl(e.TargetURL!);
        else
            ServiceLocator.GetInstance<ILogIt>().LogError("An address that is no page of the web was not opened.");
    }
}
