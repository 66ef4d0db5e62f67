using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Makes the managers and services of the shops available through the framework's registries.</summary>
public static class ShopsRegistry
{
    extension(Managers)
    {
        public static ShopConfigManager ShopConfigManager => Shared<ShopConfigManager>.Instance;
    }

    extension(Services)
    {
        public static ProfileMembershipService ProfileMembershipService => Shared<ProfileMembershipService>.Instance;

        public static ProfileWalletService ProfileWalletService => Shared<ProfileWalletService>.Instance;
    }
}
