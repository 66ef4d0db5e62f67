using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Leaves an editor without saving, once the player has agreed to lose his changes.</summary>
public sealed class CancelArtbookEditingSequence(ArtBookViewer viewer)
{
    /// <summary>Returns false if the player wants to save first.</summary>
    /// <exception cref="OperationCanceledException">The player stays in the editor.</exception>
    public async Task<bool> Run(CancellationToken token)
    {
        viewer.CheckForChanges();
        if (viewer.IsDirty)
        {
            if (!await UnsavedWorkQuestion.IsGivenUp(token))
                return false;

            viewer.Get<UGCEditor>()!.GiveUpUnsavedWork();
        }

        await new RoomJoiner().Return();
        UGCBrowserManager.Instance.OpenLastBrowser(viewer.GetUgcType(), UGCTypeStrings.SubCategoryTopWeeklyUgc);
        return true;
    }
}
