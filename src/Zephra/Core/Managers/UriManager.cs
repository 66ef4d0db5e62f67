namespace Zephra.Core;

public sealed class UriManager : IManager
{
    public void Initialize()
    {
    }

    /// <summary>Gives null, and reports it, for a text that is no address of this kind.</summary>
    public Uri? CreateUri(string value, UriKind kind)
    {
        if (Uri.TryCreate(value, kind, out var uri))
            return uri;

        Report.Error("[UriManager]: Error Creating Uri: " + value);
        return null;
    }
}
