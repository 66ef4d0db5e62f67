using Engine.UI;

namespace Vyx2.Hud;

/// <summary>Lets a picture keep its proportions in a row or column.</summary>
public sealed class ImageLayoutHelper : Component
{
    private LayoutElement element = null!;
    private Image image = null!;

    /// <summary>Whether the width is given and the height follows.</summary>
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
