using System.Globalization;

namespace Zephra.Shops;

public static class PackageUtility
{
    private const int DaysPerMonth = 30;

    private static readonly StaticState<Dictionary<string, CultureInfo?>> CulturesByCurrency = new(() => []);

    public static int DaysToMonths(int days) => days / DaysPerMonth;

    /// <summary>Written as a country with that currency writes it. A currency of no country stands by its name behind the number.</summary>
    public static string GenerateMonthlyCost(Price price, int days, bool skipCache)
    {
        var currency = price.Currency ?? "";
        if (skipCache || !CulturesByCurrency.Value.TryGetValue(currency, out var culture))
            CulturesByCurrency.Value[currency] = culture = FindCulture(currency);

        var amount = DaysToMonths(days) is > 0 and var months ? price.Amount / months : days > 0 ? price.Amount * DaysPerMonth / days : price.Amount;
        return culture is null ? string.Create(CultureInfo.InvariantCulture, $"{amount:0.##} {currency}").TrimEnd() : amount.ToString("C", culture);
    }

    private static CultureInfo? FindCulture(string currency)
    {
        // Going through the world's regions takes a noticeable time, and all their currencies have codes of three letters.
        if (currency.Length != 3)
            return null;

        var cultures = CultureInfo.GetCultures(CultureTypes.SpecificCultures)
            .Where(culture => string.Equals(new RegionInfo(culture.Name).ISOCurrencySymbol, currency, StringComparison.OrdinalIgnoreCase))
            .ToList();
        return cultures.Contains(CultureInfo.CurrentCulture) ? CultureInfo.CurrentCulture : cultures.FirstOrDefault();
    }
}
