using Zephra.UI;

namespace Vyx2.Startup;

/// <summary>Tells a player whose game keeps its own backend that the file with all he owns was damaged.</summary>
public static class DamagedStatePopup
{
    /// <param name="restoredFrom">When the copy was made that took its place; none where there was none.</param>
    public static void Open(string damagedFile, DateTime? restoredFrom) => GenericPopupBuilder.Create()
        .WithHeader("VYX2_STATE_DAMAGED_TITLE")
        .WithBody(restoredFrom is null ? "VYX2_STATE_LOST" : "VYX2_STATE_RESTORED", [damagedFile, $"{restoredFrom:g}"])
        .WithAcceptButton("VYX2_OK")
        .Build()
        .Open("Critical", PersistentState.PERSISTANT, CancellationToken.None)
        .Detach("The player is not told that his saved game was damaged");
}
