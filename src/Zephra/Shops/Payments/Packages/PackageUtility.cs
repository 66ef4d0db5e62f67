using System.Globalization;

namespace Zephra.Shops;

public static class PackageUtility
{
    private const int DaysPerMonth = 30;

    private static readonly StaticState<Dictionary<string, CultureInfo?>> CulturesByCurrency = new(() => []);

    public static int DaysToMonths(int days) => days / DaysPerMonth;

    /// <summary>
    /// The price per month, formatted as in a country that uses the currency. If no country does, the currency's name follows the number.
    /// </summary>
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
        // All countries' currency codes have three letters. Other names skip the search, which is noticeably slow.
        if (currency.Length != 3)
            return null;

        var cultures = CultureInfo.GetCultures(CultureTypes.SpecificCultures)
            .Where(culture => string.Equals(new RegionInfo(culture.Name).ISOCurrencySymbol, currency, StringComparison.OrdinalIgnoreCase))
            .ToList();
        return cultures.Contains(CultureInfo.CurrentCulture) ? CultureInfo.CurrentCulture : cultures.FirstOrDefault();
    }
}
