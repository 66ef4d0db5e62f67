using Engine.UI;

namespace Zephra.UI;

public static class RawImageExtensions
{
    /// <summary>Crops the picture around its middle so that it fills the image without being stretched.</summary>
    public static void FillWithTexture(this RawImage image)
    {
        if (image.Texture is not { } texture)
            return;

        var (width, height) = (image.RectTransform.Width, image.RectTransform.Height);
        var aspect = (float)texture.Width / texture.Height;
        var (shownWidth, shownHeight) = aspect > width / height ? (width / (height * aspect), 1f) : (1f, height * aspect / width);
        image.UVArea = new Rect((1f - shownWidth) * 0.5f, (1f - shownHeight) * 0.5f, shownWidth, shownHeight);
    }
}
