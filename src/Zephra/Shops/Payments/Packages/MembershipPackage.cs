/*
 * Derives the months from the days, and the monthly cost from price and days.
 */
namespace Zephra.Shops;

/// <summary>A package of membership days, with its price per month.</summary>
public abstract class MembershipPackage(string id, string offerId, string? storeId, int days) : Package(id, offerId, storeId)
{
    public int Days
    {
        get;
        set
        {
            // Months is computed from Days, so its change must be announced here.
            if (SetField(ref field, value))
                OnPropertyChanged(nameof(Months));
        }
    } = days;

    /// <summary>
    /// Counts whole months of 30 days: 45 days give 1, and 20 give 0.
    /// </summary>
    public int Months => PackageUtility.DaysToMonths(Days);

    public string MonthlyCost { get => PlayMoney.Translate(field); private set => SetField(ref field, value); } = "";

    public override Price Price
    {
        get => base.Price;
        set
        {
            // The monthly cost is worked out only here, so new days must be set before the price.
            base.Price = value;
            MonthlyCost = PackageUtility.GenerateMonthlyCost(value, Days, skipCache: false);
        }
    }
}
