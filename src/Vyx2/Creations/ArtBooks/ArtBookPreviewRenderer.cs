using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Shows a page that lives: its song plays and its links can be clicked. One that cannot be read is shown by its saved picture.</summary>
public sealed class ArtBookPreviewRenderer : IUGCPreviewRenderer
{
    private readonly int layer = App.Layers.Number(LayerNames.UGC_Viewer);
    private readonly AssetImagePreviewRenderer savedPicture = new();

    private ArtBookViewer? viewer;
    private RenderTexture? picture;

    public async Task<Texture?> GetTexture(PGCDownloadingInfoBase info, CancellationToken token) =>
        UgcManager.TryGetGenericBinaryId(info, out _) && await TryShow(info, token) ? picture : await savedPicture.GetTexture(info, token);

    public void Dispose()
    {
        CloseViewer();
        savedPicture.Dispose();
    }

    private async Task<bool> TryShow(PGCDownloadingInfoBase info, CancellationToken token)
    {
        viewer = App.Resources.Load<SceneObject>("templates/ArtbookViewer").Instantiate().Get<ArtBookViewer>()!;
        viewer.ShowGifted = true;
        var size = viewer.GetPreviewResolution();
        viewer.Camera.Target = picture = new RenderTexture(size.X, size.Y);
        try
        {
            if (await viewer.Load(info, token) is not null)
            {
                RoomContentUtil.SetLayerToSelfAndChildren(viewer.SceneObject, layer);
                viewer.Play();
                return true;
            }
        }
        catch (InvalidDataException e)
        {
            Log.Warning($"A page could not be read: {e.Message}");
        }

        CloseViewer();
        return false;
    }

    private void CloseViewer()
    {
        viewer.OrNull()?.SceneObject.Destroy();
        picture?.Destroy();
        (viewer, picture) = (null, null);
    }
}
