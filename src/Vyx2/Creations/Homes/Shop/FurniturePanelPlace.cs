using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>
/// Keeps the item buttons below the selected furniture, or above it where there is no room below, and hides them during a drag. For a song, they stand at
/// the lowest place.
/// </summary>
public sealed class FurniturePanelPlace : Component
{
    private const float Gap = 60f;

    /// <summary>The price hangs below the buttons.</summary>
    private const float GapBelowPrice = 112f;
    private const float Margin = 230f;
    private const float MarginBesideShop = 165f;
    private const float MarginBelowBar = 170f;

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
            place = Beside(prop, camera, parent, lowest, isHigh ? area.XMax : parent.WorldToLocalPoint(Shop.LocalToWorldPoint(new Vector3(Shop.Area.Min, 0f))).X);
        }

        RectTransform.LocalScale = isHidden ? Vector3.Zero : Vector3.One;
        RectTransform.AnchoredPosition = place - area.Center;
    }

    private static Vector2 Beside(RoomProp prop, Camera camera, RectTransform parent, float lowest, float rightEnd)
    {
        var area = parent.Area;
        var outline = SelectionOutline.Of(prop, camera, camera.Near + 1f);
        var viewer = parent.GetInParents<Canvas>()?.RootCanvas.Camera;
        ScreenPoint.TryToLocal(parent, ScreenPoint.FromWorld(outline.Bottom, camera), viewer, out var bottom);
        ScreenPoint.TryToLocal(parent, ScreenPoint.FromWorld(outline.Top, camera), viewer, out var top);
        var isForSale = prop.Model?.ItemRelation?.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: true) == true;
        var (below, above) = (bottom.Y - Gap, top.Y + (isForSale ? GapBelowPrice : Gap));
        return new Vector2(
            Math.Clamp(bottom.X, area.XMin + Margin, MathF.Max(area.XMin + Margin, rightEnd - MarginBesideShop)),
            below >= lowest ? below : above <= area.YMax - MarginBelowBar ? above : lowest);
    }
}
