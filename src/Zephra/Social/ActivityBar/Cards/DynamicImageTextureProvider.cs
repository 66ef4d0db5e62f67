using Engine.Drawing;
using Zephra.UI;

namespace Zephra.Social;

/// <param name="destroyOnClean">Whether to destroy the texture when the image shows something else.</param>
public sealed class DynamicImageTextureProvider(Texture texture, bool destroyOnClean) : IDynamicImageAssetProvider
{
    public void SetAssetOnImage(DynamicImageUI image) => image.Set(texture, destroyOnClean);
}
