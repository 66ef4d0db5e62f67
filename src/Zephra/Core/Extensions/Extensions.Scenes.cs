using System.Numerics;
using Engine.Drawing;

namespace Zephra.Core;

public static partial class Extensions
{
    public static void DestroyChildren(this Transform parent)
    {
        foreach (var child in parent.Children)
            child.SceneObject.Destroy();
    }

    /// <summary>All objects below the parent that have the tag, depth first.</summary>
    public static List<SceneObject> FindSceneObjectsWithTag(this Transform parent, string tag) =>
        [.. Below(parent).Select(transform => transform.SceneObject).Where(sceneObject => sceneObject.Tag == tag)];

    /// <summary>Finds the first active object with a name, beginning with the parent itself.</summary>
    public static SceneObject? FindChildSceneObjectWithName(this SceneObject parent, string name) =>
        parent.FindChildTransformWithName(name)?.SceneObject;

    public static Transform? FindChildTransformWithName(this SceneObject parent, string name) =>
        parent.GetAllInChildren<Transform>().Find(transform => transform.Name == name);

    public static void SetLayer(this SceneObject sceneObject, int layer, bool includeChildren)
    {
        sceneObject.Layer = layer;
        if (!includeChildren)
            return;

        foreach (var transform in Below(sceneObject.Transform))
            transform.SceneObject.Layer = layer;
    }

    /// <summary>Moves an object below another one, or to the root of its scene. Its local scale does not change.</summary>
    public static void SetParent(this SceneObject child, Transform? parent, bool worldPositionStays = true)
    {
        var scale = child.Transform.LocalScale;
        child.Transform.SetParent(parent, worldPositionStays);
        child.Transform.LocalScale = scale;
    }

    /// <summary>Converts a rectangle in pixels to fractions of the screen.</summary>
    public static Rect GetViewPortRect(this Rect rect) => new(rect.Min / App.Screen.Size, rect.Size / App.Screen.Size);

    /// <summary>The highest corner's y in the coordinates of the parent; without a parent, in those of the rectangle itself.</summary>
    public static float GetMaxYCornerPosition(this RectTransform rect, Transform? parent = null)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var highest = float.MinValue;
        foreach (var corner in corners)
            highest = Math.Max(highest, (parent ?? rect).WorldToLocalPoint(corner).Y);
        return highest;
    }

    /// <summary>The area of the screen that the rectangle covers, in pixels from the upper-left corner.</summary>
    public static Rect GetScreenRect(this RectTransform rect, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var corner in corners)
        {
            var point = camera.WorldToScreen(corner);
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        }

        return new Rect(min.X, App.Screen.Height - max.Y, max.X - min.X, max.Y - min.Y);
    }

    /// <summary>Scales a sprite until it covers the camera's whole view.</summary>
    public static void ScaleToFillScreen(this SpriteRenderer spriteRenderer, Camera camera)
    {
        var size = spriteRenderer.Bounds.Size;
        var height = camera.OrthographicSize * 2f;
        var scale = size.X / size.Y < camera.Aspect ? camera.Aspect * height / size.X : height / size.Y;
        spriteRenderer.Transform.LocalScale = new Vector3(scale, scale, 0f);
    }

    /// <summary>The size in screen pixels of a sprite with the scale of a transform, as the main camera shows it.</summary>
    public static Vector2 GetPixelSize(this Sprite sprite, Transform transform) =>
        sprite.PixelSize / sprite.PixelsPerUnit * transform.WorldScale.AsVector2() * (App.Screen.Height / (App.Stage.MainCamera!.OrthographicSize * 2f));

    private static IEnumerable<Transform> Below(Transform parent) => parent.Children.SelectMany(child => Below(child).Prepend(child));
}
