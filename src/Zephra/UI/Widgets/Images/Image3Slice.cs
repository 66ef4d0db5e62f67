using System.Numerics;

namespace Zephra.UI;

/// <summary>Scales a three-slice image to the height of a rectangle, so that its ends keep their proportions at any size.</summary>
public sealed class Image3Slice : Component
{
    private const float SmallestScale = 0.01f;

    private Vector2 prevSize;

    public ZephraImage? Image { get; set; }

    public RectTransform? ParentTransform { get; set; }

    protected override void OnEnabled()
    {
        if (!Image.IsAlive())
            return;

        Image.RectTransform.FitToParent();
        Image.RectTransform.AnchorMin = Image.RectTransform.AnchorMax = Vector2Constants.Middle;
        Image.Loaded += OnImageLoaded;
        Fit();
        prevSize = Vector2.Zero;
    }

    protected override void OnFrame() => Fit();

    protected override void OnDisabled()
    {
        prevSize = Vector2.Zero;
        if (!Image.IsAlive())
            return;

        Image.RectTransform.FitToParent();
        Image.Loaded -= OnImageLoaded;
    }

    private void OnImageLoaded() => prevSize = Vector2.Zero;

    private void Fit()
    {
        var size = ParentTransform.OrNull()?.Size ?? Vector2.Zero;
        if (size == Vector2.Zero || size == prevSize || !Image.IsAlive())
            return;

        prevSize = size;
        if (Image.Sprite is not { } sprite)
            return;

        var height = sprite.PixelSize.Y;
        var scale = size.Y / height;
        if (scale <= SmallestScale)
            return;

        Image.RectTransform.SizeDelta = new Vector2(size.X / scale, height);
        Image.RectTransform.LocalScale = new Vector3(scale);
    }
}
