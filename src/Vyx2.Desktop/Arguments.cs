using System.Diagnostics.CodeAnalysis;
using Engine.Desktop;
using Zephra.Assets;
using Zephra.Core;

namespace Vyx2.Desktop;

/// <summary>The arguments with which the player or a script started the program.</summary>
internal sealed record Arguments
{
    public const string Usage = """
        Usage: Vyx2 [--backend URL] [--data FOLDER] [--password NAME] [--until-ready PICTURE.png] [--log] [--developer]
          --backend      plays against this backend in place of the built-in one (https, or http on this machine)
          --data         keeps settings and cached files in this folder
          --password     also opens a page on which this player of the built-in backend chooses a new password
          --until-ready  starts, saves a picture as soon as the player could begin, and ends
          --log          writes all that the program reports to the console, not only exceptions
          --developer    adds test players and the cheat menu; a backend that you name needs the switch too
        """;

    private const string Log = "--log";
    private const string Developer = "--developer";

    /// <summary>The address of another backend; null for the one that comes with the game.</summary>
    public Uri? Backend { get; private init; }

    public string DataFolder { get; private init; } = DesktopFolders.Data("Vyx2");

    /// <summary>The folder that was given with --data; null for the usual one.</summary>
    public string? NamedFolder { get; private init; }

    public PlaceCaches Caches { get; private init; } = new(DesktopFolders.Cache("Vyx2"));

    /// <summary>The name of a player who has forgotten his password; null for nobody.</summary>
    public string? Forgetful { get; private init; }

    public string? UntilReady { get; private init; }

    public bool TellsDeveloper { get; private init; }

    public bool HasDeveloperTools { get; private init; }

    /// <summary>
    /// Earlier versions kept the players of all backends in one record. That record belongs to the program's own backend, if it was ever used; its cache says so
    /// also after somebody has deleted its players to begin anew.
    /// </summary>
    public PlayPlace FindPlace()
    {
        var hasOldRecord = File.Exists(Path.Combine(DataFolder, "global", "history.bin"));
        var home = new PlayPlace(NamedFolder ?? "", "", hasOldRecord);
        return Backend is null ? home : home with
        {
            Backend = Backend.GetLeftPart(UriPartial.Path).TrimEnd('/'),
            HasEarlierPlayers = hasOldRecord && !Directory.Exists(GameBackend.FolderIn(DataFolder)) && !Directory.Exists(Caches.FolderOf(home)),
        };
    }

    public static bool TryParse(string[] given, [NotNullWhen(true)] out Arguments? arguments, out string problem)
    {
        arguments = null;
        problem = "";
        var read = new Arguments { TellsDeveloper = given.Contains(Log), HasDeveloperTools = given.Contains(Developer) };
        var words = given.Where(word => word is not (Log or Developer)).ToArray();
        for (var i = 0; i < words.Length; i += 2)
        {
            var value = i + 1 < words.Length ? words[i + 1] : "";
            if (value.Length == 0 && words[i] is "--backend" or "--data" or "--password" or "--until-ready")
            {
                problem = $"{words[i]} needs a value.";
                return false;
            }

            switch (words[i])
            {
                case "--backend" when BackendAddress.TryRead(value, out var address):
                    read = read with { Backend = address };
                    break;
                case "--backend":
                    problem = $"\"{value}\" is no address of a backend: it takes https, or http on this machine.";
                    return false;
                case "--data":
                    var folder = Path.GetFullPath(value);
                    read = read with { DataFolder = folder, NamedFolder = folder, Caches = new PlaceCaches(Path.Combine(folder, "cache")) };
                    break;
                case "--password":
                    read = read with { Forgetful = value };
                    break;
                case "--until-ready":
                    read = read with { UntilReady = value };
                    break;
                default:
                    problem = $"\"{words[i]}\" is not known.";
                    return false;
            }
        }

        if (read is { Backend: not null, Forgetful: not null })
        {
            problem = "Only whoever runs that backend can help to a new password.";
            return false;
        }

        arguments = read;
        return true;
    }
}
