using Zephra.Widgets;

namespace Zephra.ActivityBar;

public interface IDynamicImageAssetProvider
{
    void SetAssetOnImage(DynamicImageUI image);
}
