using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Keeps the buttons for the selected furniture below it, and out of the way while it is dragged. Those of a song stand at the lower edge.</summary>
public sealed class FurniturePanelPlace : Component
{
    private const float Gap = 60f;
    private const float LowestPlace = 130f;
    private const float Margin = 230f;

    protected override void OnLateFrame()
    {
        var parent = (RectTransform)Transform.Parent!;
        var area = parent.Area;
        var place = new Vector2(area.XMin + area.Width / 3f, area.YMin + LowestPlace);
        var isHidden = Selection.Item is null;
        if (CurrentMyHomeEditor.Value is { } editor && editor.GetSelectedProp() is { } prop)
        {
            isHidden |= editor.IsDragging;
            place = Below(prop, parent);
        }

        RectTransform.LocalScale = isHidden ? Vector3.Zero : Vector3.One;
        RectTransform.AnchoredPosition = place - area.Center;
    }

    private static Vector2 Below(RoomProp prop, RectTransform parent)
    {
        var (camera, area) = (App.Stage.MainCamera!, parent.Area);
        var outline = SelectionOutline.Of(prop, camera, camera.Near + 1f);
        var viewer = parent.GetInParents<Canvas>()?.RootCanvas.Camera;
        ScreenPoint.TryToLocal(parent, ScreenPoint.FromWorld(outline.Bottom, camera), viewer, out var bottom);
        return new Vector2(Math.Clamp(bottom.X, area.XMin + Margin, area.XMax - Margin), MathF.Max(bottom.Y - Gap, area.YMin + LowestPlace));
    }
}
