/*
 * Loads one winning creation and holds what its view displays. LoadUgc cancels the load before it,
 * hides the model and starts a new load, which sets Valid only when the record is acceptable. The
 * snapshot follows later, so title and author can appear before it. The model owns the snapshot
 * texture and destroys it when it is replaced or when the model is disposed.
 */
using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Social;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>One of the winning creations.</summary>
public sealed class CompetitionWinnerUgcViewModel : ViewModel
{
    private const string Locked = "Locked";

    private UgcInfo? creation;
    private CancellationTokenSource? loading;

    /// <summary>
    /// Set as soon as loading starts, so HideWinner can also find and cancel a creation that is
    /// still on its way.
    /// </summary>
    public string? Id { get; private set; }

    public string Title { get; private set => SetField(ref field, value); } = "";

    public Profile? AuthorProfile { get; private set => SetField(ref field, value); }

    public Texture? UGCSnapshot { get; private set => SetField(ref field, value); }

    /// <summary>Whether a creation has loaded and can be shown.</summary>
    public bool Valid { get; private set => SetField(ref field, value); }

    public void LoadUgc(string id)
    {
        // Cancelling comes first: after LoadUgc("a") and then LoadUgc("b"), the token of "a" is
        // cancelled before "b" gets its own.
        Invalidate();
        Id = id;
        loading = new CancellationTokenSource();
        Load(id, loading.Token).Detach("A winner's creation is not shown");
    }

    public void Invalidate()
    {
        loading?.Cancel();
        Valid = false;
    }

    public void SnapshotClicked()
    {
        if (creation is not null)
            FeatureManager.Instance.OpenFeature(FeatureType.UGCPreview, new UGCPreviewPayload { CurrentUgcModel = creation, UgcModels = [] });
    }

    public void AvatarClicked()
    {
        if (creation?.OwnerProfile?.Id is { } owner)
            ProfilePopupManager.Show(owner);
    }

    public override void Dispose()
    {
        loading?.Cancel();
        UGCSnapshot.OrNull()?.Destroy();
        base.Dispose();
    }

    /// <summary>Loads a winning creation. If it is no longer locked, its author has withdrawn it, and it is not shown.</summary>
    private async Task Load(string id, CancellationToken token)
    {
        // The pattern also fails for a null record. Valid is already false from LoadUgc, so
        // returning leaves the creation hidden.
        if (await UgcManager.GetUGCEdge(id, token) is not { LifecycleStatus: Locked } record)
            return;

        creation = UgcRecords.Take(record);
        Title = creation.Title ?? "";
        AuthorProfile = creation.OwnerProfile;
        Valid = true;
        var picture = creation.Resources.Find(resource => resource.Type == UgcManager.SnapshotIdentifier) is { } file ? await UgcManager.TryGetUgcSnapshot(file.Id, token) : null;
        // The new picture is set before the old one is destroyed, so the property never refers to
        // a destroyed texture. Without a snapshot resource the picture becomes null.
        var former = UGCSnapshot;
        UGCSnapshot = picture;
        former.OrNull()?.Destroy();
    }
}
