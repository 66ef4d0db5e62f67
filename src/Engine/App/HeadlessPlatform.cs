namespace Engine;

/// <summary>A platform without a screen, for tests. It records what the program asks of it.</summary>
public sealed class HeadlessPlatform : IPlatform
{
    public string Name { get; init; } = "linux-desktop";

    public string LaunchUrl { get; set; } = "";

    public string ClipboardText { get; set; } = "";

    public Cursor Cursor { get; set; }

    /// <summary>Whether this machine has a program that opens links.</summary>
    public bool HasBrowser { get; set; } = true;

    public List<string> OpenedUrls { get; } = [];

    public Rect? TextInputArea { get; private set; }

    public bool HasQuit { get; private set; }

    public bool HasAskedToRestart { get; private set; }

    public Dictionary<string, byte[]> SharedPictures { get; } = [];

    public Task<bool> OpenUrl(string address)
    {
        var opens = HasBrowser && Links.CanOpen(address);
        if (opens)
            OpenedUrls.Add(address);
        return Task.FromResult(opens);
    }

    public bool SharePicture(byte[] png, string fileName) => SharedPictures.TryAdd(fileName, png);

    public void StartTextInput(Rect area) => TextInputArea = area;

    public void StopTextInput() => TextInputArea = null;

    public void Quit() => HasQuit = true;

    public void Restart() => HasAskedToRestart = true;
}
