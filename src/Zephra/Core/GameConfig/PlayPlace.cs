namespace Zephra.Core;

/// <summary>
/// Who plays where: a data folder and a backend together have players of their own. What this machine remembers of them lies under this
/// name, so that no place forgets those of another or hears their passwords.
/// </summary>
/// <param name="Folder">Empty for the usual data folder.</param>
/// <param name="Backend">Empty for the one that comes with the game, which has another address each time.</param>
/// <param name="HasEarlierPlayers">Earlier versions kept players without a name, and those in this folder belong here.</param>
public sealed record PlayPlace(string Folder, string Backend, bool HasEarlierPlayers)
{
    private static readonly StaticState<PlayPlace> Present = new(() => new PlayPlace("", "", HasEarlierPlayers: false));

    public static PlayPlace Current
    {
        get => Present.Value;
        set => Present.Value = value;
    }

    /// <summary>Names a record in the data folder.</summary>
    public string NameRecord(string key) => Backend.Length > 0 ? $"{Uri.EscapeDataString(Backend)}/{key}" : key;

    /// <summary>Names an entry in the machine's safe, which is one for all folders.</summary>
    public string NameSecret(string key) => string.Join(' ', ((string[])[key, Folder, Backend]).Where(part => part.Length > 0));
}
