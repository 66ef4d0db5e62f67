using Engine.UI;

namespace Zephra.UI;

/// <summary>Applies the settings of an image style to an image, or resets them.</summary>
internal static class StyledImages
{
    public static void ShowStyle(this ZephraImage image, ImageStyleData data)
    {
        image.Color = data.Color;
        image.Type = data.ImageType;
        image.PreservesAspect = data.PreserveAspectRatio;
        image.SliceMode = data.IsThreeSlice ? SliceMethod.SlicedIn3 : SliceMethod.SlicedIn9;
        image.Clean();
        image.Load(data.GetTextureKey());
    }

    /// <summary>Resets the image to a white rectangle.</summary>
    public static void CleanLook(this ZephraImage image)
    {
        image.Color = Color.White;
        image.Type = ImageType.Simple;
        image.PixelsPerUnitMultiplier = 1f;
        image.PreservesAspect = false;
        image.SliceMode = SliceMethod.SlicedIn9;
        image.Clean();
    }
}
