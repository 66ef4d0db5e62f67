namespace Engine;

/// <summary>What the machine around the program offers. Tests use <see cref="HeadlessPlatform"/>.</summary>
public interface IPlatform
{
    /// <summary>"windows-desktop", "mac-desktop" or "linux-desktop".</summary>
    string Name { get; }

    /// <summary>The address of the web by which the program was opened; empty where it was started in another way.</summary>
    string LaunchUrl => "";

    string ClipboardText { get; set; }

    /// <summary>Opens a link of the web, to a mailbox or to a store in the player's program for it; anything else is refused.</summary>
    bool OpenUrl(string address);

    /// <summary>Puts a PNG file among the player's own pictures and shows it to him there.</summary>
    bool SharePicture(byte[] png, string fileName);

    /// <summary>Asks the machine for typed text, with its input-method window beside the given area in pixels.</summary>
    void StartTextInput(Rect area);

    void StopTextInput();

    /// <summary>Ends the program after everyone has been told.</summary>
    void Quit();
}

/// <summary>A machine without a screen that remembers what was asked of it.</summary>
public sealed class HeadlessPlatform : IPlatform
{
    public string Name { get; init; } = "linux-desktop";

    public string LaunchUrl { get; init; } = "";

    public string ClipboardText { get; set; } = "";

    public List<string> OpenedUrls { get; } = [];

    public Rect? TextInputArea { get; private set; }

    public bool HasQuit { get; private set; }

    public bool OpenUrl(string address)
    {
        if (!Links.CanOpen(address))
            return false;

        OpenedUrls.Add(address);
        return true;
    }

    public Dictionary<string, byte[]> SharedPictures { get; } = [];

    public bool SharePicture(byte[] png, string fileName) => SharedPictures.TryAdd(fileName, png);

    public void StartTextInput(Rect area) => TextInputArea = area;

    public void StopTextInput() => TextInputArea = null;

    public void Quit() => HasQuit = true;
}

/// <summary>Which links may leave the game. They come from the backend too, and others could start programs.</summary>
public static class Links
{
    private static readonly HashSet<string> Schemes =
        ["http", "https", "mailto", "market", "itms-apps", "macappstore", "ms-windows-store"];

    public static bool CanOpen(string? address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && Schemes.Contains(uri.Scheme);
}
