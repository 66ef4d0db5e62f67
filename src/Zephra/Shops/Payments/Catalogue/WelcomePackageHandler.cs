namespace Zephra.Shops;

public sealed class WelcomePackageHandler(WelcomeOfferController controller)
{
    /// <summary>A new object each time, or null where the player gets no such offer.</summary>
    public async Task<WelcomePackage?> GetPackageAsync(IEnumerable<PackageData> packageDatas, CancellationToken ct)
    {
        var package = packageDatas.Where(PackageExtentions.IsWelcomePackage).Select(PackageFactory.CreateWelcomePackage).FirstOrDefault();
        return await controller.ValidateWelcomePackage(package, ct) ? package : null;
    }
}
