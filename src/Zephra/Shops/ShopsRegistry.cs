using Zephra.Net;

namespace Zephra.Shops;

/// <summary>What this wing adds to the registries of the framework.</summary>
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
