namespace Zephra.UI;

public sealed class MaskStyler : BaseStyler<MaskStyleData>
{
    /// <summary>The one beside the styler unless another is set.</summary>
    [Authored]
    private ZephraImage? Image { get; set; }

    protected override void ApplyStyleData(MaskStyleData data) =>
        StylerUtility.ApplyStyleToImage(Image.OrNull() ?? SceneObject.Get<ZephraImage>(), data.GetImageStyleData());
}
