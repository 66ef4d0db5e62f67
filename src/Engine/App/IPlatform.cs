namespace Engine;

/// <summary>What the machine around the program offers. Tests use <see cref="HeadlessPlatform"/>.</summary>
public interface IPlatform
{
    /// <summary>"windows-desktop", "mac-desktop" or "linux-desktop".</summary>
    string Name { get; }

    /// <summary>The address of the web by which the program was opened; empty where it was started in another way.</summary>
    string LaunchUrl => "";

    string ClipboardText { get; set; }

    Cursor Cursor { get; set; }

    /// <summary>
    /// Opens a link of the web, to a mailbox or to a store in the player's program for it; anything else is refused.
    /// Tells whether a program has taken it, as far as the machine says so within some seconds.
    /// </summary>
    Task<bool> OpenUrl(string address);

    /// <summary>Puts a PNG file among the player's own pictures and shows it to him there.</summary>
    bool SharePicture(byte[] png, string fileName);

    /// <summary>Asks the machine for typed text, with its input-method window beside the given area in pixels.</summary>
    void StartTextInput(Rect area);

    void StopTextInput();

    /// <summary>Ends the program after everyone has been told.</summary>
    void Quit();

    /// <summary>Ends the program in the same way and begins it again at once, in the same window.</summary>
    void Restart();
}
