using Zephra.UI;

namespace Vyx2.Startup;

/// <summary>Tells the player that the file with everything he owns was damaged. This can happen if the game runs its own backend.</summary>
public static class DamagedStatePopup
{
    /// <param name="restoredFrom">The time of the backup that has replaced the file; null if there was none.</param>
    public static void Open(string damagedFile, DateTime? restoredFrom) => GenericPopupBuilder.Create()
        .WithHeader("VYX2_STATE_DAMAGED_TITLE")
        .WithBody(restoredFrom is null ? "VYX2_STATE_LOST" : "VYX2_STATE_RESTORED", [damagedFile, $"{restoredFrom:g}"])
        .WithAcceptButton("VYX2_OK")
        .Build()
        .Open("Critical", PersistentState.PERSISTANT, CancellationToken.None)
        .Detach("The player is not told that his saved game was damaged");
}
