namespace Zephra.Shops;

/// <summary>
/// Creates the packages of one kind from new offers. For a product that was offered before, the old object is updated, because screens hold it.
/// </summary>
public abstract class BasePackageHandler<T>(Func<PackageData, bool> isOfKind, Func<PackageData, T> create, Func<T, T, T> refresh)
    where T : Package
{
    public List<T> GetPackages(IEnumerable<T> oldPackages, IEnumerable<PackageData> packageDatas) => Refresh(oldPackages, Create(packageDatas));

    protected List<T> Create(IEnumerable<PackageData> packageDatas) => [.. packageDatas.Where(isOfKind).Select(create)];

    protected List<T> Refresh(IEnumerable<T> oldPackages, List<T> packages)
    {
        foreach (var old in oldPackages.DistinctBy(package => package.Id))
        {
            var at = packages.FindIndex(package => package.Id == old.Id);
            if (at >= 0)
                packages[at] = refresh(old, packages[at]);
        }

        return packages;
    }
}
