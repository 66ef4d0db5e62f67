using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Places rectangles, and converts between them, canvases and the screen.</summary>
/// <remarks>
/// Two orders of four numbers are in use. Offsets are (left, top, right, bottom) in canvas units; relative paddings are
/// (left, right, top, bottom) in fractions of the parent.
/// </remarks>
public static class UIExtensions
{
    private const float SameAnchors = 0.0001f;

    public static void FitToParent(this RectTransform rect)
    {
        rect.Pivot = Vector2Constants.Middle;
        rect.FitToParentWithRelativePadding(Vector4.Zero);
    }

    public static void FitToParentWithRelativePadding(this RectTransform rect, float left, float right, float top, float bottom) =>
        rect.FitToParentWithRelativePadding(new Vector4(left, right, top, bottom));

    public static void FitToParentWithRelativePadding(this RectTransform rect, Vector4 padding)
    {
        rect.AnchorMin = new Vector2(padding.X, padding.W);
        rect.AnchorMax = new Vector2(1f - padding.Y, 1f - padding.Z);
        rect.AnchoredPosition3D = Vector3.Zero;
        rect.SizeDelta = Vector2.Zero;
        rect.LocalScale = Vector3.One;
    }

    public static Vector4 RelativePadding(this RectTransform rect) =>
        new(rect.AnchorMin.X, 1f - rect.AnchorMax.X, 1f - rect.AnchorMax.Y, rect.AnchorMin.Y);

    public static void SetOffsets(this RectTransform rect, Vector4 offsets)
    {
        rect.OffsetMin = new Vector2(offsets.X, offsets.W);
        rect.OffsetMax = new Vector2(-offsets.Z, -offsets.Y);
    }

    public static Vector4 GetOffsets(this RectTransform rect) =>
        new(rect.OffsetMin.X, -rect.OffsetMax.Y, -rect.OffsetMax.X, rect.OffsetMin.Y);

    /// <summary>Whether the size follows the parent's.</summary>
    public static bool IsStretchAnchored(this RectTransform rect) => (rect.AnchorMax - rect.AnchorMin).Length() > SameAnchors;

    /// <summary>The size that the child would have in a parent of another size.</summary>
    public static Vector2 GetSizeBasedOnParentSize(this RectTransform child, Vector2 parentSize) =>
        parentSize * (child.AnchorMax - child.AnchorMin) + child.OffsetMax - child.OffsetMin;

    public static float GetWidthBasedOnParentSize(this RectTransform child, float parentWidth) =>
        child.GetSizeBasedOnParentSize(new Vector2(parentWidth, 0f)).X;

    public static float GetHeightBasedOnParentSize(this RectTransform child, float parentHeight) =>
        child.GetSizeBasedOnParentSize(new Vector2(0f, parentHeight)).Y;

    /// <summary>The nearest common ancestor, which may be one of the two objects itself.</summary>
    public static RectTransform? FindFirstCommonParent(Transform a, Transform b)
    {
        var at = a;
        while (at is not null && !b.IsChildOf(at))
            at = at.Parent;
        return at as RectTransform;
    }

    /// <summary>How much larger one rectangle appears than another, given the scales below their common ancestor.</summary>
    public static Vector3 GetParentScaleDifference(this RectTransform rect, RectTransform compared, bool includeSelf = false)
    {
        var own = includeSelf ? rect.LocalScale : Vector3.One;
        if (rect.Parent is null || FindFirstCommonParent(rect, compared) is not { } common)
            return own;

        return own * ScaleBetween(rect, common) / ScaleBetween(compared, common);

        static Vector3 ScaleBetween(Transform below, Transform above)
        {
            var scale = Vector3.One;
            for (var at = below.Parent; at is not null && at != above; at = at.Parent)
                scale *= at.LocalScale;
            return scale;
        }
    }

    /// <summary>
    /// The corners, in the world, of the box around the children and their active children: lower-left, upper-left, upper-right,
    /// lower-right.
    /// </summary>
    public static void GetChildrenBounds(this RectTransform rect, Span<Vector3> corners, bool includeInactive = false)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var child in rect.Children)
        {
            if (!includeInactive && !child.SceneObject.ActiveSelf)
                continue;

            Include(child);
            foreach (var inner in child.Children)
            {
                if (inner.SceneObject.ActiveSelf)
                    Include(inner);
            }
        }

        corners[0] = new Vector3(min, 0f);
        corners[1] = new Vector3(min.X, max.Y, 0f);
        corners[2] = new Vector3(max, 0f);
        corners[3] = new Vector3(max.X, min.Y, 0f);

        void Include(Transform child)
        {
            if (child is not RectTransform inner)
                return;

            Span<Vector3> own = stackalloc Vector3[4];
            inner.GetWorldCorners(own);
            foreach (var corner in own)
            {
                var point = new Vector2(corner.X, corner.Y);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
        }
    }

    public static Rect GetWorldRect(this RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return RectBetween(corners[0], corners[2]);
    }

    public static RectTransform GetRectTransform(this Component component) => component.RectTransform;

    public static Canvas? GetCanvas(this Component component) => component.SceneObject.GetInParents<Canvas>(includeInactive: true);

    public static Canvas? GetRootCanvas(this Component component) => component.GetCanvas()?.RootCanvas;

    public static Camera? GetCamera(this Canvas canvas) => canvas.RootCanvas.Camera;

    public static Camera? GetCanvasCamera(this Component component) => component.GetCanvas()?.GetCamera();

    /// <summary>The element on the parent object; null if there is none.</summary>
    public static UIBase? GetParentUI(this UIBase ui) => ui.Transform.Parent?.SceneObject.Get<UIBase>();

    public static bool IsUI(this SceneObject? sceneObject) => sceneObject.IsAlive() && sceneObject.Get<UIBase>() is not null;

    public static bool IsCanvas(this SceneObject? sceneObject) => sceneObject.IsAlive() && sceneObject.Get<Canvas>() is not null;

    /// <summary>Converts a position in the world to one on a canvas, measured from the canvas's middle.</summary>
    public static Vector2 GetCanvasPosition(Vector3 worldPosition, Canvas canvas, bool pixelPerfect = false)
    {
        var seen = canvas.GetCamera()!.WorldToViewport(worldPosition);
        var place = (new Vector2(seen.X, seen.Y) - Vector2Constants.Middle) * canvas.RectTransform.Size;
        return pixelPerfect ? new Vector2(MathF.Round(place.X), MathF.Round(place.Y)) : place;
    }

    /// <summary>Converts a fraction of the screen to a position in a rectangle, by default the root canvas.</summary>
    public static Vector2 PercentageToPosition(Vector2 fraction, RectTransform? parent = null)
    {
        parent ??= Managers.UIManager.RootCanvas!.RectTransform;
        ScreenPoint.TryToLocal(parent, fraction * App.Screen.Size, parent.GetCanvasCamera(), out var position);
        return position;
    }

    /// <summary>The inverse of <see cref="PercentageToPosition"/>.</summary>
    public static Vector2 PositionToPercentage(Vector2 position, RectTransform? parent = null)
    {
        parent ??= Managers.UIManager.RootCanvas!.RectTransform;
        return ScreenPoint.FromWorld(parent.LocalToWorldPoint(new Vector3(position, 0f)), parent.GetCanvasCamera()) / App.Screen.Size;
    }

    /// <summary>The part of the camera's view that the rectangle covers, as fractions of the view.</summary>
    public static Rect GetViewportRect(this RectTransform rect, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return RectBetween(camera.WorldToViewport(corners[0]), camera.WorldToViewport(corners[2]));
    }

    public static int CountCornersVisibleFrom(this RectTransform rect, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var screen = new Rect(Vector2.Zero, App.Screen.Size);
        var count = 0;
        foreach (var corner in corners)
        {
            var point = camera.WorldToScreen(corner);
            if (point.X >= screen.XMin && point.X < screen.XMax && point.Y >= screen.YMin && point.Y < screen.YMax)
                count++;
        }

        return count;
    }

    public static bool IsFullyVisibleFrom(this RectTransform rect, Camera camera) => rect.CountCornersVisibleFrom(camera) == 4;

    public static bool IsVisibleFrom(this RectTransform rect, Camera camera) => rect.CountCornersVisibleFrom(camera) > 0;

    public static Dictionary<string, object?> ToJson(this Padding offset) =>
        new() { ["left"] = offset.Left, ["right"] = offset.Right, ["top"] = offset.Top, ["bottom"] = offset.Bottom };

    public static Dictionary<string, object?> ToJson(this Rect rect) =>
        new() { ["x"] = rect.X, ["y"] = rect.Y, ["width"] = rect.Width, ["height"] = rect.Height };

    /// <summary>Converts a number from a file to a drawing mode; unknown numbers give the simple mode.</summary>
    public static ImageType GetImageType(int value) => value is >= 1 and <= 3 ? (ImageType)value : ImageType.Simple;

    /// <summary>Formats a date as a time, a weekday or a date; see <see cref="DateFormat.GetFormattedTimeDiffString"/>.</summary>
    public static string ConvertDateTimeToTimestamp(string? text) => DateFormat.GetFormattedTimeDiffString(ToUtc(text));

    /// <summary>Formats how long ago a date was.</summary>
    public static string ConvertDateTimeToTimespan(string? text) => DateFormat.GetLocalizedReadableTimeSpan(ToUtc(text));

    private static DateTime ToUtc(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date) ? date : DateTime.MinValue;

    private static Rect RectBetween(Vector3 lowerLeft, Vector3 upperRight) =>
        new(lowerLeft.X, lowerLeft.Y, upperRight.X - lowerLeft.X, upperRight.Y - lowerLeft.Y);
}
