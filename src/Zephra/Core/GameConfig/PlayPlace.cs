namespace Zephra.Core;

/// <summary>
/// A data folder together with a backend. Each such place has players of its own. What this machine stores about them is named after the
/// place, so that places neither overwrite each other's players nor learn their passwords.
/// </summary>
/// <param name="Folder">The data folder; empty for the usual one.</param>
/// <param name="Backend">The address of the backend; empty for the one that comes with the game, whose address may change.</param>
/// <param name="HasEarlierPlayers">Whether this place takes over the players that earlier versions stored without the name of a place.</param>
public sealed record PlayPlace(string Folder, string Backend, bool HasEarlierPlayers)
{
    private static readonly StaticState<PlayPlace> Present = new(() => new PlayPlace("", "", HasEarlierPlayers: false));

    public static PlayPlace Current
    {
        get => Present.Value;
        set => Present.Value = value;
    }

    /// <summary>
    /// The backend as the player reads it; null for the one that comes with the game. It is written in plain letters, because others can look the same.
    /// </summary>
    public string? Host => Uri.TryCreate(Backend, UriKind.Absolute, out var address)
        ? address.IdnHost + (address.IsDefaultPort ? "" : $":{address.Port}")
        : null;

    /// <summary>Names a folder for what only this place may use.</summary>
    public string FolderName => Backend.Length > 0 ? Uri.EscapeDataString(Backend) : "home";

    /// <summary>Returns the name of a record in the data folder.</summary>
    public string NameRecord(string key) => Backend.Length > 0 ? $"{FolderName}/{key}" : key;

    /// <summary>Returns the name of an entry in the machine's password store, which all data folders share.</summary>
    public string NameSecret(string key) => string.Join(' ', ((string[])[key, Folder, Backend]).Where(part => part.Length > 0));
}
