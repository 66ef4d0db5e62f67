/*
 * Adds to a package its months and its price per month.
 */
namespace Zephra.Shops;

public interface IVipPackage : IPackage
{
    string MonthlyCost { get; }

    int Months { get; }
}
