using Engine.Drawing;
using Zephra.UI;

namespace Zephra.Social;

/// <param name="destroyOnClean">Whether the picture dies with the image's next change.</param>
public sealed class DynamicImageTextureProvider(Texture texture, bool destroyOnClean) : IDynamicImageAssetProvider
{
    public void SetAssetOnImage(DynamicImageUI image) => image.Set(texture, destroyOnClean);
}
