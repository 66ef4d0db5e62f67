/*
 * Centres content that is shorter than the list along the scroll direction, by shifting the view
 * inside an extra parent that the first layout inserts and later layouts reuse while it is alive.
 */
using System.Numerics;

namespace Zephra.UI;

/// <inheritdoc cref="ItemListCenteredUI"/>
public sealed class ItemListCentered : ItemList
{
    private RectTransform? centeringTransform;

    protected override void CreateLayout()
    {
        base.CreateLayout();
        if (centeringTransform.IsAlive())
            return;

        centeringTransform = new SceneObject("CenteringView", ParentRectangle, rect: true).MakeRect();
        centeringTransform.Pivot = Vector2.UnitY;
        centeringTransform.FitToParentWithRelativePadding(Vector4.Zero);
        View!.SetParent(centeringTransform, keepWorldPlacement: false);
    }

    protected override void SizeScrollRectBoundaries()
    {
        base.SizeScrollRectBoundaries();
        // A list 800 long with content of 500 shifts by 150; content of 1000 gives 0 and stays at
        // the start.
        var shift = MathF.Max(0f, GetRectSizeBasedOnLayout(ParentRectangle!) - GetCurrentLength()) / 2f;
        View!.AnchoredPosition = IsCurrentLayoutVertical() ? new Vector2(0f, -shift) : new Vector2(shift, 0f);
    }
}
