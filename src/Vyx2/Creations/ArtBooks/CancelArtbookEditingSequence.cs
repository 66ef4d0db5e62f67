using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Leaves an editor without saving, once the player has said what becomes of his changes.</summary>
public sealed class CancelArtbookEditingSequence(ArtBookViewer viewer)
{
    /// <summary>Returns false if the player wants to save first.</summary>
    /// <exception cref="OperationCanceledException">The player stays in the editor.</exception>
    public async Task<bool> Run(CancellationToken token)
    {
        viewer.CheckForChanges();
        if (viewer.IsDirty && !await viewer.Get<UGCEditor>()!.LeavesWork(token))
            return false;

        await new RoomJoiner().Return();
        UGCBrowserManager.Instance.OpenLastBrowser(viewer.GetUgcType(), UGCTypeStrings.SubCategoryTopWeeklyUgc);
        return true;
    }
}
