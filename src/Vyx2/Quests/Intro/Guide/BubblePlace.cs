using System.Numerics;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>
/// Places a speech bubble beside a control, where there is enough space and it covers the least text. Its tail points at the control.
/// </summary>
internal static class BubblePlace
{
    private const string Tail = "Tail";

    /// <summary>Distance between bubble and control. The tail fills most of it, so that it ends on no other control.</summary>
    private const float Gap = 52f;

    /// <summary>Vertical distance from something higher than the bubble, since tabs and ribbons stick out of a panel.</summary>
    private const float GapAtPanel = 90f;

    private const float Margin = 24f;

    /// <summary>How much the distance may shrink if there is not quite enough space.</summary>
    private const float Squeeze = 20f;

    /// <summary>
    /// Height of the bars at the top of the screen. A control that fills the whole window has no free side, so the bubble goes to a corner below
    /// these bars.
    /// </summary>
    private const float TopBars = 150f;
    private const float TopBarsWhenHigh = 260f;
    private const float SideBar = 130f;

    /// <summary>From an avatar's name to the top of the head.</summary>
    private const float AvatarHeight = 300f;

    public static void Beside(RectTransform control, RectTransform bubble)
    {
        // The bubble's own screen may still grow while it opens.
        var window = bubble.GetInParents<Canvas>()!.RectTransform;
        var (area, target) = (window.Area, AreaOf(control, window));

        // An empty element marks the place of the bubble itself, on a screen that has no free side or corner.
        if (control.ChildCount == 0 && control.Get<Graphic>() is null && control.Get<Canvas>() is null)
        {
            bubble.Pivot = bubble.AnchorMin = bubble.AnchorMax = new Vector2(0.5f);
            bubble.SizeDelta = target.Size;
            bubble.LocalPosition = new Vector3(target.Center, 0f);
            PointWith(bubble, Vector2.Zero, Vector2.Zero);
            return;
        }

        // The bubble must not cover a tooltip at the control either.
        if (App.Scenes.Find<GenericTooltipView>() is { Transform: RectTransform tooltip })
            target = target.Union(AreaOf(tooltip, window));

        var reach = (target.Size + bubble.Size) / 2f + new Vector2(Gap, target.Height > bubble.Height ? GapAtPanel : Gap);
        var texts = ScreenOf(control).GetAllInChildren<TextGraphic>().FindAll(text => text.Text.Length > 0).ConvertAll(text => AreaOf(text.RectTransform, window));
        Vector2[] directions = [Vector2.UnitY, -Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];
        var way = directions.Where(way => Fits(target.Center + way * reach, way)).OrderBy(way => HiddenText(Inside(target.Center + way * reach))).FirstOrDefault();

        var place = Inside(way == Vector2.Zero ? FindEdge() : target.Center + way * reach);

        // Beside something long there are several places. The player wants to see what his avatar does.
        var slack = Vector2.Max(Vector2.Zero, target.Size - bubble.Size) / 2f * (Vector2.One - Vector2.Abs(way));
        if (way != Vector2.Zero && FindOwnAvatar(window) is { } avatar)
            place = new[] { place, Inside(place - slack), Inside(place + slack) }.MinBy(each => Hidden([avatar], each));
        bubble.Pivot = bubble.AnchorMin = bubble.AnchorMax = new Vector2(0.5f);
        bubble.LocalPosition = new Vector3(place, 0f);
        PointWith(bubble, target.Center - place, way);

        // Without enough room on any side of the control, the bubble goes to an edge of the window.
        Vector2 FindEdge()
        {
            if (target.Height >= area.Height)
                texts.AddRange(ScreenOf(control).GetAllInChildren<Button>().ConvertAll(button => AreaOf((RectTransform)button.Transform, window)));
            var side = area.Width / 2f - SideBar - bubble.Width / 2f;
            var top = area.YMax - (area.Height > area.Width ? TopBarsWhenHigh : TopBars) - bubble.Height / 2f;
            Vector2[] edges = target.Height < area.Height
                ? [target.Center with { Y = area.YMax }, target.Center with { Y = area.YMin }, area.Max, new(area.XMax, area.YMin), area.Min, new(area.XMin, area.YMax)]
                : [new(area.Center.X + side, top), new(area.Center.X - side, top)];

            // The player must see whom he can click.
            List<Rect> hints = [.. App.Scenes.Find<ShowAvatarClickHelperBehaviour>()?.Hints.Select(hint => AreaOf(hint, window)) ?? []];
            return edges.MinBy(edge => (Hidden(hints, Inside(edge)), HiddenText(Inside(edge))));
        }

        bool Fits(Vector2 middle, Vector2 way)
        {
            var edge = Vector2.Abs(middle - area.Center) + bubble.Size / 2f;
            return Vector2.Dot(edge, Vector2.Abs(way)) + Margin - Squeeze <= Vector2.Dot(area.Size / 2f, Vector2.Abs(way));
        }

        Vector2 Inside(Vector2 middle)
        {
            var inner = Vector2.Max(Vector2.Zero, (area.Size - bubble.Size) / 2f - new Vector2(Margin));
            return Vector2.Clamp(middle, area.Center - inner, area.Center + inner);
        }

        float HiddenText(Vector2 middle) => Hidden(texts, middle);

        float Hidden(List<Rect> parts, Vector2 middle)
        {
            var covered = new Rect(middle - bubble.Size / 2f, bubble.Size);
            return parts.Select(part => part.Intersect(covered)).Sum(hidden => hidden.Width * hidden.Height);
        }
    }

    /// <summary>Finds where the player sees his avatar. Only the height is certain, since the camera moves him aside when a panel opens.</summary>
    private static Rect? FindOwnAvatar(RectTransform window)
    {
        var tag = App.Scenes.Find<AvatarNamesBehaviour>()?.AvatarIdsToAvatarNames.Values.FirstOrDefault(tag => tag.OwnerProfileId == Current.Profile?.Id);
        if (tag is null)
            return null;

        var feet = AreaOf((RectTransform)tag.Transform, window).YMin;
        return new Rect(new Vector2(window.Area.XMin, feet), new Vector2(window.Area.Width, AvatarHeight));
    }

    /// <summary>The whole screen or popup that contains a control, with all its texts.</summary>
    private static Transform ScreenOf(Transform part)
    {
        while (part.Parent is { } parent && parent.Get<Canvas>() is null)
            part = parent;
        return part;
    }

    /// <summary>Turns and moves the bubble's tail. In its normal position it points down at a control below the bubble.</summary>
    private static void PointWith(RectTransform bubble, Vector2 toTarget, Vector2 way)
    {
        if (bubble.SceneObject.Get<UILoadable>()?.GetComponentByName<UIBase>(Tail)?.RectTransform is not { } tail)
            return;

        tail.SceneObject.SetActive(way != Vector2.Zero);
        var room = bubble.Size / 2f - new Vector2(70f, 50f);
        var side = Vector2.Clamp(toTarget, -room, room) * (Vector2.One - Vector2.Abs(way));
        tail.AnchoredPosition = side - way * bubble.Size / 2f;
        tail.LocalEuler = new Vector3(0f, 0f, MathF.Atan2(-way.X, way.Y) * 180f / MathF.PI);
    }

    private static Rect AreaOf(RectTransform control, RectTransform window)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        control.GetWorldCorners(corners);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var local = window.WorldToLocalPoint(corner).AsVector2();
            (min, max) = (Vector2.Min(min, local), Vector2.Max(max, local));
        }

        return new Rect(min, max - min);
    }
}
