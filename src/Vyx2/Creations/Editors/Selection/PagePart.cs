using Engine.Drawing;
using Engine.UI;
using Vyx2.Core;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Creates the objects that an editor shows on top of its page and that must not appear in pictures of the page.</summary>
internal static class PagePart
{
    public static SceneObject Add(Template template, Transform parent, Camera camera)
    {
        var part = template.Instantiate(parent);
        RoomContentUtil.SetLayerToSelfAndChildren(part, App.Layers.Number(LayerNames.VYX2_GENERIC_6));
        foreach (var canvas in part.GetAllInChildren<Canvas>(includeInactive: true))
            canvas.Camera = camera;
        return part;
    }
}
