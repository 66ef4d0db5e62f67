using System.Globalization;
using Zephra.Account;
using Zephra.Assets;

namespace Zephra.Shops;

/// <summary>Decides whether the player gets the welcome offer now, when it ends, and whether a countdown may be shown.</summary>
public sealed class WelcomeOfferController(
    IAccountController accounts, ITimeService time, IGeoLocationAdapter location, IUserPermissionAdapter permissions, IConfigProvider config)
{
    public const string DATE_TIME_FORMAT = "dd/MM/yyyy HH:mmK";
    public const string SPECIAL_OFFER_DURATION_KEY = "special_offer_duration";
    public const string SPECIAL_OFFER_DATE_KEY = "special_offer_start_date";
    public const string WELCOME_OFFER_DAYS_FROM_CREATION_START_OFFSET_KEY = "welcome_offer_days_from_creation_start_offset";
    public const string WELCOME_OFFER_DURATION_KEY = "welcome_offer_duration";

    /// <summary>The country in which children must not be shown a countdown, since it would hurry them into a purchase.</summary>
    private const string CountryWithoutCountdowns = "de";

    public async Task<bool> ValidateWelcomePackage(WelcomePackage? package, CancellationToken ct)
    {
        if (package is null || await accounts.GetMyAccount(ct) is not { IsRegistered: true, IsVip: false } account || !IsDurationValid(package, account.Created))
            return false;

        package.CanShowPaymentTimer = await ResolveTimerAllowed(ct);
        return true;
    }

    private bool IsDurationValid(WelcomePackage package, DateTime created)
    {
        // The server's time is rounded to seconds, so an account that was created just now can seem to be created in the future.
        var now = time.GetServerTime();
        var offset = config.Get(WELCOME_OFFER_DAYS_FROM_CREATION_START_OFFSET_KEY, 0);
        var start = created.AddDays(offset);
        if (offset > 0 && now <= start)
            return false;

        var length = config.Get(WELCOME_OFFER_DURATION_KEY, 0);
        if (length > 0 && now <= start.AddDays(length))
        {
            (package.Expiration, package.Type) = (start.AddDays(length), WelcomePackageType.Welcome);
            return true;
        }

        return IsSpecialWelcomeDurationDateValid(package, now);
    }

    private bool IsSpecialWelcomeDurationDateValid(WelcomePackage package, DateTime now)
    {
        var date = config.Get<string?>(SPECIAL_OFFER_DATE_KEY, null);
        var length = config.Get(SPECIAL_OFFER_DURATION_KEY, 0);
        if (!DateTime.TryParseExact(date, DATE_TIME_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var start) ||
            length <= 0 || now < start || now > start.AddDays(length))
            return false;

        (package.Expiration, package.Type) = (start.AddDays(length), WelcomePackageType.Special);
        return true;
    }

    /// <summary>The place may be that of a server elsewhere, so the player's own flag is enough to hide the countdown.</summary>
    private async Task<bool> ResolveTimerAllowed(CancellationToken ct) =>
        !(HasNoCountdowns(CurrentCountryModel.OrDefault.Region) || HasNoCountdowns(await location.GetGeoCountry(ct))) || !await permissions.IsUserUnderage(ct);

    private static bool HasNoCountdowns(string? country) => CountryWithoutCountdowns.Equals(country, StringComparison.OrdinalIgnoreCase);
}
