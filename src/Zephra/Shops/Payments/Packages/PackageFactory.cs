/*
 * Builds each kind of package from the same PackageData. The game's product id becomes the
 * package's Id, and the data's own Id becomes its OfferId. Days and ids go through the
 * constructors; Fill then sets the remaining shared values.
 */
namespace Zephra.Shops;

public static class PackageFactory
{
    public static VipPackage CreateVipPackage(PackageData data) => Fill(new VipPackage(data.GameProductId, data.Id, data.StoreId, data.Content.VipDays), data);

    /// <summary>
    /// The VIP restriction is set here because Fill knows only the values that all packages share.
    /// </summary>
    public static TopUpPackage CreateTopUp(PackageData data) =>
        Fill(new TopUpPackage(data.GameProductId, data.Id, data.StoreId) { VipOnly = data.VipRestricted }, data);

    public static ContentBundlePackage ConvertToContentBundle(PackageData data) =>
        Fill(new ContentBundlePackage(data.GameProductId, data.Id, data.StoreId) { VipOnly = data.VipRestricted }, data);

    /// <exception cref="InvalidCastException">The offer contains no membership days.</exception>
    public static SubscriptionPackage CreateSubscription(PackageData data) => data.Content.VipDays == 0
        ? throw new InvalidCastException("Offer isn't a Subscription")
        : Fill(new SubscriptionPackage(data.GameProductId, data.Id, data.StoreId, data.Content.VipDays), data);

    /// <summary>Creates a welcome package; it never shows a sale.</summary>
    public static WelcomePackage CreateWelcomePackage(PackageData data) =>
        new(data.GameProductId, data.Id, data.StoreId, data.Content.VipDays) { Name = data.Content.Name, Price = data.Cost, Contents = data.Content };

    /// <summary>
    /// Runs after the constructor, so a MembershipPackage already has its days when setting the
    /// price works out the monthly cost. It returns the concrete type, which spares callers a cast.
    /// </summary>
    private static T Fill<T>(T package, PackageData data)
        where T : Package
    {
        package.Name = data.Content.Name;
        package.Price = data.Cost;
        package.Contents = data.Content;
        package.Sale = data.Sale;
        return package;
    }
}
