namespace Zephra.UI;

public sealed class ImageStyler : BaseStyler<ImageStyleData>
{
    /// <summary>The image to style; by default the one on the same object.</summary>
    [Authored]
    private ZephraImage? Image { get; set; }

    private ZephraImage? Target => Image.OrNull() ?? SceneObject.Get<ZephraImage>();

    public void SetImageVisible(bool visible) => Target?.SetImageVisible(visible);

    protected override void ApplyStyleData(ImageStyleData data) => StylerUtility.ApplyStyleToImage(Target, data);
}
