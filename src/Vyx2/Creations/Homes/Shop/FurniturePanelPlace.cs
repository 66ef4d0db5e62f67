using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Keeps the item buttons below the selected furniture, and hides them during a drag. For a song, they stand at the lowest place.</summary>
public sealed class FurniturePanelPlace : Component
{
    private const float Gap = 60f;
    private const float Margin = 230f;
    private const float MarginBesideShop = 165f;

    /// <summary>The shop beside the room, which would hide the buttons.</summary>
    public RectTransform Shop { get; set; } = null!;

    /// <summary>The buttons' lowest place above the lower edge of a wide window, in which the shop stands beside the room.</summary>
    public float LowestPlace { get; set; }

    /// <summary>The buttons' lowest place above the lower edge of a high window, in which the shop lies below the room.</summary>
    public float HighLowestPlace { get; set; }

    protected override void OnLateFrame()
    {
        var parent = (RectTransform)Transform.Parent!;
        var area = parent.Area;
        var (isHigh, lowest) = area.Height > area.Width ? (true, area.YMin + HighLowestPlace) : (false, area.YMin + LowestPlace);
        var place = new Vector2(isHigh ? area.Center.X : area.XMin + area.Width / 3f, lowest);
        var isHidden = Selection.Item is null;
        if (CurrentMyHomeEditor.Value is { } editor && editor.GetSelectedProp() is { } prop && App.Stage.MainCamera is { } camera)
        {
            isHidden |= editor.IsDragging;
            place = Below(prop, camera, parent, lowest, isHigh ? area.XMax : parent.WorldToLocalPoint(Shop.LocalToWorldPoint(new Vector3(Shop.Area.Min, 0f))).X);
        }

        RectTransform.LocalScale = isHidden ? Vector3.Zero : Vector3.One;
        RectTransform.AnchoredPosition = place - area.Center;
    }

    private static Vector2 Below(RoomProp prop, Camera camera, RectTransform parent, float lowest, float rightEnd)
    {
        var area = parent.Area;
        var outline = SelectionOutline.Of(prop, camera, camera.Near + 1f);
        var viewer = parent.GetInParents<Canvas>()?.RootCanvas.Camera;
        ScreenPoint.TryToLocal(parent, ScreenPoint.FromWorld(outline.Bottom, camera), viewer, out var bottom);
        return new Vector2(Math.Clamp(bottom.X, area.XMin + Margin, MathF.Max(area.XMin + Margin, rightEnd - MarginBesideShop)), MathF.Max(bottom.Y - Gap, lowest));
    }
}
