using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using SkiaSharp;

namespace Zephra.UI;

/// <summary>Takes a picture of the part of the UI that a rectangle covers.</summary>
public sealed class Screenshot : ZephraBehaviour
{
    private const int Topmost = 999;

    private RectTransform? viewFinder;

    public event EventHandler<EventArgs<Texture>>? ScreenshotReady;

    /// <summary>The last picture. Whoever takes it from here has to destroy it.</summary>
    public Texture? Texture { get; private set; }

    public Vector2 CanvasSize => CanvasRectangle.Size;

    public Canvas Canvas => Managers.UIManager.RootCanvas!;

    public RectTransform CanvasRectangle => Canvas.RectTransform;

    public void SetViewFinder(RectTransform targetRect) => viewFinder = targetRect;

    /// <param name="isolate">Whether to take the object out of its screen for the picture, in front of everything else.</param>
    public async void SaveScreenshot(bool isolate)
    {
        try
        {
            var parent = Transform.Parent;
            if (isolate)
                MoveToFront();
            await App.Loop.NextFrame(Lifetime);
            Texture = Snap();
            if (isolate)
                Transform.SetParent(parent, keepWorldPlacement: false);
            ScreenshotReady?.Invoke(this, new EventArgs<Texture>(Texture));
        }
        catch (OperationCanceledException)
        {
            // The object was destroyed before the picture was taken.
        }
    }

    public Vector2 WorldToCanvasPosition(Vector3 position)
    {
        var seen = Managers.UIManager.Camera.WorldToViewport(position);
        return new Vector2(seen.X, seen.Y) * CanvasSize;
    }

    private void MoveToFront()
    {
        Transform.SetParent(CanvasRectangle, keepWorldPlacement: false);
        Transform.SiblingIndex = int.MaxValue;
        var canvas = this.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingOrder = Topmost;
    }

    private Texture Snap()
    {
        var screen = App.Screen;
        var whole = Managers.UIManager.Camera.TakePicture(screen.Width, screen.Height);
        var picture = new Texture(whole.Image.Subset(GetTargetRect()));
        whole.DestroyNow();
        return picture;
    }

    /// <summary>The area of the view finder in pixels from the upper-left corner, limited to the screen.</summary>
    private SKRectI GetTargetRect()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        (viewFinder.OrNull() ?? RectTransform).GetWorldCorners(corners);
        var pixels = App.Screen.Size / CanvasSize;
        var min = WorldToCanvasPosition(corners[0]) * pixels;
        var size = (WorldToCanvasPosition(corners[2]) - WorldToCanvasPosition(corners[0])) * pixels;
        var (left, bottom) = ((int)MathF.Ceiling(min.X), (int)MathF.Ceiling(min.Y));
        var (width, height) = ((int)MathF.Abs(size.X), (int)MathF.Abs(size.Y));
        var area = SKRectI.Create(left, App.Screen.Height - bottom - height, width, height);
        return SKRectI.Intersect(area, SKRectI.Create(App.Screen.Width, App.Screen.Height));
    }
}
