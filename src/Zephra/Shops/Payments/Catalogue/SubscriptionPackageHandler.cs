/*
 * Builds the subscription packages, resolves their states and only then merges them into the older
 * ones. PaymentsRepository calls GetPackagesAsync for this, since the inherited GetPackages
 * resolves no states.
 */
namespace Zephra.Shops;

public sealed class SubscriptionPackageHandler(SubscriptionResolver resolver)
    : BasePackageHandler<SubscriptionPackage>(PackageExtentions.IsSubscription, PackageFactory.CreateSubscription, (old, newer) => old.CopyFrom(newer))
{
    public async Task<List<SubscriptionPackage>> GetPackagesAsync(
        IEnumerable<SubscriptionPackage> oldPackages, IReadOnlyList<PackageData> packageDatas, CancellationToken ct)
    {
        // The resolver compares packages by their days, so a record with zero days would rank
        // below a 30-day subscription and be marked as Disabled.
        var withoutDays = packageDatas.Where(data => data is { IsSubscription: true, Content.VipDays: 0 }).ToList();
        foreach (var data in withoutDays)
            Report.Error($"[Payments] The subscription {data.Id} has no days and is left out.");

        // A screen may open meanwhile, and would show the old packages without their states.
        var packages = Create(packageDatas.Except(withoutDays));
        await resolver.ResolveSubscriptionStates(packages, ct);
        return Refresh(oldPackages, packages);
    }
}
