using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Starts a dress-up shop that has one button for each of its shops.</summary>
public sealed class DressUpAvatarShopLayoutInitializer : ShopInLoadableLayoutInitializer
{
    protected override UILoadable CreateLayout() => DressUpAvatarUI.Open();
}
