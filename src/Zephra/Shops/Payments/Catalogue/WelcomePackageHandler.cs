namespace Zephra.Shops;

public sealed class WelcomePackageHandler(WelcomeOfferController controller)
{
    /// <summary>Creates a new package each time; gives null if the player gets no welcome offer.</summary>
    public async Task<WelcomePackage?> GetPackageAsync(IEnumerable<PackageData> packageDatas, CancellationToken ct)
    {
        var package = packageDatas.Where(PackageExtentions.IsWelcomePackage).Select(PackageFactory.CreateWelcomePackage).FirstOrDefault();
        return await controller.ValidateWelcomePackage(package, ct) ? package : null;
    }
}
