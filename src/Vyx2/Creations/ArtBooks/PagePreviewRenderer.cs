using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>
/// Shows a page or a movie live in a preview. If the document cannot be read, its saved picture is shown instead; if it does not come, a <see
/// cref="ServiceException"/> says so.
/// </summary>
public abstract class PagePreviewRenderer : IUGCPreviewRenderer
{
    private readonly int layer = App.Layers.Number(LayerNames.UGC_Viewer);
    private readonly AssetImagePreviewRenderer savedPicture = new();

    private ArtBookViewer? viewer;
    private RenderTexture? picture;

    /// <summary>The path of the viewer's template.</summary>
    protected abstract string Template { get; }

    public async Task<Texture?> GetTexture(PGCDownloadingInfoBase info, CancellationToken token) =>
        UgcManager.TryGetGenericBinaryId(info, out _) && await TryShow(info, token) ? picture : await savedPicture.GetTexture(info, token);

    public void Dispose()
    {
        CloseViewer();
        savedPicture.Dispose();
    }

    protected virtual bool CanShow(ArtBookViewer viewer) => true;

    /// <summary>Starts the creation, after all its elements have loaded.</summary>
    protected abstract Task Begin(ArtBookViewer viewer);

    protected virtual void Leave(ArtBookViewer viewer)
    {
    }

    private async Task<bool> TryShow(PGCDownloadingInfoBase info, CancellationToken token)
    {
        viewer = App.Resources.Load<SceneObject>(Template).Instantiate().Get<ArtBookViewer>()!;
        viewer.ShowGifted = true;
        var size = viewer.GetPreviewResolution();
        viewer.Camera.Target = picture = new RenderTexture(size.X, size.Y) { IsCalm = true };
        try
        {
            if (await viewer.Load(info, token) is null)
                throw new ServiceException($"The store does not give {info.Id}.");

            if (CanShow(viewer))
            {
                RoomContentUtil.SetLayerToSelfAndChildren(viewer.SceneObject, layer);
                await Begin(viewer);
                return true;
            }
        }
        catch (InvalidDataException e)
        {
            Log.Warning($"A creation could not be read: {e.Message}");
        }
        catch (ServiceException)
        {
            CloseViewer();
            throw;
        }

        CloseViewer();
        return false;
    }

    private void CloseViewer()
    {
        if (viewer.IsAlive())
        {
            Leave(viewer);
            viewer.SceneObject.Destroy();
        }

        picture?.Destroy();
        (viewer, picture) = (null, null);
    }
}
