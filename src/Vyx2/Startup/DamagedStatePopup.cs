using Zephra.UI;

namespace Vyx2.Startup;

/// <summary>Tells the player that the file with everything he owns was damaged. This can happen if the game runs its own backend.</summary>
public static class DamagedStatePopup
{
    /// <param name="restoredFrom">The time of the backup that has replaced the file; null if there was none.</param>
    public static void Open(string damagedFile, DateTime? restoredFrom) =>
        Tell(restoredFrom is null ? "VYX2_STATE_LOST" : "VYX2_STATE_RESTORED", BrokenAtFolders(damagedFile), restoredFrom is { } time ? Write(time) : "");

    /// <summary>Tells a player of a group, whose backend has lost its file or found it damaged.</summary>
    public static void Open(RestoredStateNews news) => Tell("VYX2_STATE_RESTORED_IN_GROUP", Write(news.Copied.LocalDateTime));

    /// <summary>Tells him while he plays, or where the start now fails. The next start goes on from the backup.</summary>
    public static void AskForNewStart()
    {
        if (App.Lifecycle.IsReady)
        {
            Tell("VYX2_STATE_DAMAGED_NOW");
            return;
        }

        StartProblem.Found = new StartProblem("VYX2_START_DAMAGED", "");
        App.Lifecycle.Ready += AskForNewStart;
    }

    private static string Write(DateTime time) => time.ToString("g", DateFormat.GetCultureInfo());

    /// <summary>Lets a long path go on in the next line between its folders, and nowhere else.</summary>
    private static string BrokenAtFolders(string path) => path.Replace($"{Path.DirectorySeparatorChar}", $"{Path.DirectorySeparatorChar}\u200B");

    private static void Tell(string body, params string[] values) => GenericPopupBuilder.Create()
        .WithHeader("VYX2_STATE_DAMAGED_TITLE")
        .WithBody(body, values)
        .WithAcceptButton("VYX2_OK")
        .Build()
        .Open("Critical", PersistentState.PERSISTANT, CancellationToken.None)
        .Detach("The player is not told that his saved game was damaged");
}
