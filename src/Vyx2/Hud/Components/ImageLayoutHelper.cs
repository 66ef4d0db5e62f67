using Engine.UI;

namespace Vyx2.Hud;

/// <summary>Keeps the proportions of a picture in a row or column.</summary>
public sealed class ImageLayoutHelper : Component
{
    private LayoutElement element = null!;
    private Image image = null!;

    /// <summary>True if the height follows from the width; false if the width follows from the height.</summary>
    public bool ConstrainHorizontal { get; set; }

    protected override void OnCreated()
    {
        (element, image) = (this.Get<LayoutElement>()!, this.Get<Image>()!);
        image.LayoutStale += Fit;
    }

    private void Fit()
    {
        if (image.PreferredSize is not { X: > 0f, Y: > 0f } size)
            return;

        if (ConstrainHorizontal)
            element.PreferredHeight = RectTransform.Width * size.Y / size.X;
        else
            element.PreferredWidth = RectTransform.Height * size.X / size.Y;
    }
}
