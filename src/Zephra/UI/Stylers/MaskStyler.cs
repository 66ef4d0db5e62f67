namespace Zephra.UI;

public sealed class MaskStyler : BaseStyler<MaskStyleData>
{
    /// <summary>The image to style; by default the one on the same object.</summary>
    [Authored]
    private ZephraImage? Image { get; set; }

    protected override void ApplyStyleData(MaskStyleData data) =>
        StylerUtility.ApplyStyleToImage(Image.OrNull() ?? SceneObject.Get<ZephraImage>(), data.GetImageStyleData());
}
