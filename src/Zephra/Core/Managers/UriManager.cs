namespace Zephra.Core;

public sealed class UriManager : IManager
{
    public void Initialize()
    {
    }

    /// <summary>Creates an address from a text. If the text is not a valid address, this is reported and the result is null.</summary>
    public Uri? CreateUri(string value, UriKind kind)
    {
        if (Uri.TryCreate(value, kind, out var uri))
            return uri;

        Report.Error("[UriManager]: Error Creating Uri: " + value);
        return null;
    }
}
