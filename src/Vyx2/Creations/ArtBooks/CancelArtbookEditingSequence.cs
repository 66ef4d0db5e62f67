using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Leaves an editor without saving, once the player has agreed to lose his changes.</summary>
public sealed class CancelArtbookEditingSequence(ArtBookViewer viewer)
{
    /// <summary>False for a player who wants to save first.</summary>
    /// <exception cref="OperationCanceledException">He stays in the editor.</exception>
    public async Task<bool> Run(CancellationToken token)
    {
        viewer.CheckForChanges();
        if (viewer.IsDirty && !await ConfirmExiting(token))
            return false;

        viewer.Get<UGCEditor>()!.GiveUpUnsavedWork();
        await new RoomJoiner().Return();
        UGCBrowserManager.Instance.OpenLastBrowser(viewer.GetUgcType(), UGCTypeStrings.SubCategoryTopWeeklyUgc);
        return true;
    }

    /// <summary>The button that leads on everywhere else must not be the one that throws the work away.</summary>
    private static async Task<bool> ConfirmExiting(CancellationToken token) => !(await GenericPopupBuilder.Create()
        .WithHeader("VYX2_UGC_EXITWITHOUTSAVING_HEADER")
        .WithBody("VYX2_UGC_EXITWITHOUTSAVING_TEXT")
        .WithBackButton()
        .WithCloseOnOverlayClick()
        .Ask("VYX2_SAVE", "VYX2_EXIT", token) ?? throw new OperationCanceledException());
}
