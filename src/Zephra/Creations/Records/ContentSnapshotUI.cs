/*
 * Shows a creation's snapshot from its id alone: Load fetches the info, picks the snapshot
 * resource and loads its picture, or else a fallback sprite. The spinner runs from Show until
 * Finish.
 */
using Engine.Drawing;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Shows the picture of something that a player has made.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ContentSnapshotUI : BaseSnapshotUI
{
    public const string TypeName = "content-snapshot";

    internal const string MissingContent = "zep_missing_content_sprite";

    private CancellationTokenSource? running;

    public override string GetTypeName() => TypeName;

    public void Show(string ugcId)
    {
        // Has to come before the new token source is stored, because it cancels the one in
        // running.
        Clean();
        Spinner.Visible = true;
        running = new CancellationTokenSource();
        Load(ugcId, running.Token);
    }

    public override void Clean()
    {
        base.Clean();
        running?.Cancel();
        running = null;
    }

    /// <summary>
    /// Nobody can await an async void method, so exceptions are caught here.
    /// </summary>
    private async void Load(string ugcId, CancellationToken ct)
    {
        try
        {
            var info = await UgcManager.GetUgcInfo(ugcId, ct);
            if (Array.Find(info?.ResourceUris ?? [], resource => resource.Type == UgcManager.SnapshotIdentifier)?.Id is { } path &&
                await Picture.Load(Managers.AssetManager.LoadUgcSnapshot(path)) is { } texture)
            {
                Finish(texture);
                return;
            }
        }
        catch (Exception e) when (e is OperationCanceledException || ct.IsCancellationRequested)
        {
            // After a cancellation the view is cleared or belongs to a newer Show, so no fallback
            // may appear.
            return;
        }
        catch (Exception e)
        {
            Report.Exception(e, "Failed to load a snapshot for ugc id:" + ugcId);
        }

        // Reached when the info, the snapshot resource or the texture is missing, and after a
        // reported error.
        Picture.LoadFallback(Managers.AssetManager.LoadAssetAsync<Sprite>(MissingContent), Finish);
    }

    private void Finish(Texture texture)
    {
        Spinner.Visible = false;
        Picture.SetTexture(texture);
        Picture.FitInContainer();
    }
}
