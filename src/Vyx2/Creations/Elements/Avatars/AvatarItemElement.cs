/*
 * Draws the clothing's preview on a canvas, tinted if the model has colours. The factory calls
 * ShowAvatarItem before the model is set.
 */
using System.Numerics;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Shows a piece of clothing as the picture that the shops use.</summary>
public sealed class AvatarItemElement : UGCElement
{
    public VYX2GameContentSnapshotUI SnapshotUI { get; set; } = null!;

    public RectTransform CanvasTransform { get; set; } = null!;

    public void ShowAvatarItem(UGCElementModel elementModel)
    {
        var item = (AvatarItemElementModel)elementModel;
        SnapshotUI.Generate();
        if (item.HasColors())
            SnapshotUI.ShowColourableTexture(item.PreviewGraphicKey ?? "", item.Colors);
        else
            SnapshotUI.ShowMainTexture(item.PreviewGraphicKey ?? "");
    }

    /// <summary>
    /// Does nothing, so a changed model becomes visible only through another call of
    /// ShowAvatarItem.
    /// </summary>
    public override Task OnModelUpdated() => Task.CompletedTask;

    public override Bounds GetBounds() => CanvasTransform.LocalBounds();

    /// <summary>
    /// Includes the canvas's scale, unlike GetBounds: a width of 200 at scale 0.01 gives 2.
    /// </summary>
    public override Vector3 GetLocalSize() => CanvasTransform.ScaledSize();
}
