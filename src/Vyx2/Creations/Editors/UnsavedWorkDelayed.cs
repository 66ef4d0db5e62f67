using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>
/// Tells the player that his unsaved work could not be loaded, and whether he can try again or it is damaged. It is still kept on this machine. He can
/// also throw it away there, because it may never load, and would open again at each start.
/// </summary>
public static class UnsavedWorkDelayed
{
    /// <param name="viewer">The viewer that should have shown the work.</param>
    public static void Tell(UGCViewer viewer) => Tell(viewer.GetUgcType(), UGCManager.FindKept(viewer.GetUgcType()) is { } kept && !viewer.CanRead(kept));

    private static void Tell(string type, bool isDamaged) => GenericPopupBuilder.Create()
        .WithHeader("ZEP_ERROR_TITLE")
        .WithBody(isDamaged ? "VYX2_UGC_UNSAVED_DAMAGED" : "VYX2_UGC_UNSAVED_DELAYED")
        .WithAcceptButton("OK")
        .WithDeclineButton("VYX2_UGC_UNSAVED_THROW_AWAY", _ => UGCManager.DeleteKept(type))
        .WithBackButton()
        .WithCloseOnOverlayClick()
        .Build()

        // The player is led out of the editor meanwhile, which closes what is not persistent.
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.PERSISTANT_BUT_CLOSE_ON_LOGOUT, DataModels.Get<UserSession>().CancellationToken)
        .Detach("The player was not told that his unsaved work did not load");
}
