namespace Zephra.Shops;

/// <summary>
/// Creates the packages of one kind from new offers. For a product that was offered before, the old object is updated, because screens hold it.
/// </summary>
public abstract class BasePackageHandler<T>(Func<PackageData, bool> isOfKind, Func<PackageData, T> create, Func<T, T, T> refresh)
    where T : Package
{
    public List<T> GetPackages(IEnumerable<T> oldPackages, IEnumerable<PackageData> packageDatas)
    {
        var packages = packageDatas.Where(isOfKind).Select(create).ToList();
        foreach (var old in oldPackages.DistinctBy(package => package.Id))
        {
            var at = packages.FindIndex(package => package.Id == old.Id);
            if (at >= 0)
                packages[at] = refresh(old, packages[at]);
        }

        return packages;
    }
}
