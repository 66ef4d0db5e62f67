using System.Numerics;
using Engine.UI;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Places an editor's panel below or above the selection frame, but always inside the visible part of the page. It is hidden during a drag.</summary>
internal sealed class ItemPanelPlace
{
    /// <summary>This and the following sizes are in units of the panel's canvas.</summary>
    private const float Gap = 17f;

    private const float GripRadius = 18f;
    private const float HandleRadius = 28f;
    private const float TipHeight = 17f;
    private const float TipMargin = 44f;
    private const float PriceHeight = 60f;
    private const float ChoicesGap = 6f;
    private const float PriceOverhang = 48f;
    private const float CapRadius = 36f;

    private readonly UILoadable panel;
    private readonly UIBase buttons;
    private readonly UIBase tip;
    private readonly UIBase price;

    /// <summary>The list of choices that can open above or below the buttons.</summary>
    private readonly UIBase choices;
    private readonly UIBase content;

    public ItemPanelPlace(UILoadable panel)
    {
        this.panel = panel;
        content = panel.Part("panel");
        buttons = panel.Part("buttons");
        tip = panel.Part("tip");
        price = panel.Part(EditorJokerPanel.BuyContainer);
        choices = panel.Part(ArtbookJokerPanelTextEditing.Letters);
        Hide();
    }

    public void Hide() => content.Visible = false;

    public void Follow(UGCElement element)
    {
        if (UGCElementsEditor.EditorInstance is not { } editor)
        {
            content.Visible = true;
            return;
        }

        var selection = editor.Selection;
        content.Visible = !selection.IsElementMoving && editor.Manipulator.CurrentDrag <= ElementDrag.MovementHandle;
        var window = ((RectTransform)panel.Transform.Parent!).Size;
        var page = OnCanvas(selection.Page, 0f).Intersect(new Rect(-window.X / 2f, -window.Y / 2f, window.X, window.Y));
        var half = buttons.GetRectTransform().Size / 2f;
        var bottom = page.YMin + half.Y + PriceHeight;
        var top = MathF.Max(bottom, page.YMax - half.Y);
        if (selection.GetSelectedElement() != element)
        {
            tip.Visible = false;
            panel.RectTransform.AnchoredPosition = new Vector2(page.Center.X, bottom);
            return;
        }

        var frame = OnCanvas(selection.Frame, GripRadius);
        var (lowest, highest) = (frame.YMin, frame.YMax);
        if (selection.GetButton<UGCSelectionHandleRotation>() is { } handle)
        {
            var height = OnCanvas(selection, handle.Transform.Position).Y;
            (lowest, highest) = (MathF.Min(lowest, height - HandleRadius), MathF.Max(highest, height + HandleRadius));
        }

        var distance = Gap + TipHeight + half.Y;
        var (fitsBelow, fitsAbove) = (lowest - distance >= bottom, highest + distance <= top);
        var (below, above) = (Math.Clamp(lowest - distance, bottom, top), Math.Clamp(highest + distance, bottom, top));
        var isBelow = fitsBelow || !fitsAbove;
        var x = Math.Clamp(frame.Center.X, page.XMin + half.X, MathF.Max(page.XMin + half.X, page.XMax - half.X));
        if (editor.PlaceToKeepFree is { } place && OnCanvas(selection, place) is var free && Hides(free, x, isBelow ? below : above))
        {
            if (isBelow && fitsAbove && !Hides(free, x, above))
                isBelow = false;
            else
                x = FindPlaceBeside(free.X, x, half.X + CapRadius, page.XMin + half.X, page.XMax - half.X);
        }

        var y = isBelow ? below : above;
        panel.RectTransform.AnchoredPosition = new Vector2(x, y);

        if (choices.Visible)
            choices.GetRectTransform().AnchoredPosition = new Vector2(0f, FindPlaceForChoices(isBelow, y, lowest, highest, page) - y);

        tip.Visible = isBelow && y == lowest - distance && MathF.Abs(frame.Center.X - x) < half.X;
        tip.GetRectTransform().AnchoredPosition = new Vector2(Math.Clamp(frame.Center.X - x, TipMargin - half.X, half.X - TipMargin), half.Y + TipHeight / 2f);
    }

    /// <summary>Moves the panel sideways off a point that it covers, to the nearer side with enough room. If there is none, it stays.</summary>
    private static float FindPlaceBeside(float hidden, float present, float distance, float min, float max)
    {
        ReadOnlySpan<float> sides = present < hidden ? [hidden - distance, hidden + distance] : [hidden + distance, hidden - distance];
        foreach (var side in sides)
        {
            if (side >= min && side <= max)
                return side;
        }

        return present;
    }

    /// <summary>
    /// The choices never lie over the text that they change: they stand on the far side of the buttons, or else on the other side of the text. Only a
    /// text that leaves no such room is covered, at the end where the buttons are not.
    /// </summary>
    private float FindPlaceForChoices(bool isBelow, float buttonsY, float lowest, float highest, Rect page)
    {
        var half = choices.GetRectTransform().Height / 2f;
        var distance = buttons.GetRectTransform().Height / 2f + ChoicesGap + half;
        if (isBelow && price.Visible)
            distance += PriceOverhang;
        var beyondButtons = isBelow ? buttonsY - distance : buttonsY + distance;
        if (beyondButtons - half >= page.YMin && beyondButtons + half <= page.YMax)
            return beyondButtons;

        var beyondText = isBelow ? highest + Gap + half : lowest - Gap - half;
        return Math.Clamp(beyondText, page.YMin + half, MathF.Max(page.YMin + half, page.YMax - half));
    }

    private bool Hides(Vector2 point, float x, float y)
    {
        var half = buttons.GetRectTransform().Size / 2f + new Vector2(CapRadius);
        return MathF.Abs(point.X - x) < half.X && MathF.Abs(point.Y - y) < half.Y;
    }

    private Rect OnCanvas(SelectionOutline outline, float margin)
    {
        var selection = UGCElementsEditor.EditorInstance!.Selection;
        ReadOnlySpan<Vector2> corners =
            [OnCanvas(selection, outline.TopLeft), OnCanvas(selection, outline.TopRight), OnCanvas(selection, outline.BottomLeft), OnCanvas(selection, outline.BottomRight)];
        var (min, max) = (corners[0], corners[0]);
        foreach (var corner in corners)
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        return Rect.FromEdges(min.X - margin, min.Y - margin, max.X + margin, max.Y + margin);
    }

    /// <summary>Converts a point of the page to the coordinates of the panel's anchor, which is the middle of its parent.</summary>
    private Vector2 OnCanvas(UGCSelection selection, Vector3 point)
    {
        var parent = (RectTransform)panel.Transform.Parent!;
        var viewer = parent.GetInParents<Canvas>()?.RootCanvas.Camera;
        ScreenPoint.TryToLocal(parent, ScreenPoint.FromWorld(point, selection.Camera), viewer, out var local);
        return local - parent.Area.Center;
    }
}
