using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Shows a page that lives: its songs play and its links can be clicked.</summary>
public sealed class ArtBookPreviewRenderer : IUGCPreviewRenderer
{
    private readonly int layer = App.Layers.Number(LayerNames.UGC_Viewer);

    private ArtBookViewer? viewer;
    private RenderTexture? picture;

    public async Task<Texture?> GetTexture(PGCDownloadingInfoBase info, CancellationToken token)
    {
        viewer = App.Resources.Load<SceneObject>("templates/ArtbookViewer").Instantiate().Get<ArtBookViewer>()!;
        viewer.ShowGifted = true;
        var size = viewer.GetPreviewResolution();
        viewer.Camera.Target = picture = new RenderTexture(size.X, size.Y);
        if (await viewer.Load(info, token) is null)
            return null;

        RoomContentUtil.SetLayerToSelfAndChildren(viewer.SceneObject, layer);
        viewer.Play();
        return picture;
    }

    public void Dispose()
    {
        viewer.OrNull()?.SceneObject.Destroy();
        picture?.Destroy();
    }
}
