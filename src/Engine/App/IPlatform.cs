namespace Engine;

/// <summary>What the program needs from the machine it runs on. Tests use <see cref="HeadlessPlatform"/>.</summary>
public interface IPlatform
{
    /// <summary>The name of the platform: "windows-desktop", "mac-desktop" or "linux-desktop".</summary>
    string Name { get; }

    /// <summary>The link that the program was opened with; empty if it was started in another way.</summary>
    string LaunchUrl => "";

    string ClipboardText { get; set; }

    Cursor Cursor { get; set; }

    /// <summary>
    /// Opens a link to the web, a mailbox or an app store in the player's program for it, and refuses all other
    /// links. Returns whether a program took the link, as far as the machine reports that within some seconds.
    /// </summary>
    Task<bool> OpenUrl(string address);

    /// <summary>Saves a PNG file in the player's own picture folder and shows it to him there.</summary>
    bool SharePicture(byte[] png, string fileName);

    /// <summary>Starts text input. The input method's window opens beside the given area, which is in pixels.</summary>
    void StartTextInput(Rect area);

    void StopTextInput();

    /// <summary>Ends the program after <see cref="Lifecycle"/> has told everyone.</summary>
    void Quit();

    /// <summary>Ends the program like <see cref="Quit"/> and starts it again at once, in the same window.</summary>
    void Restart();
}
