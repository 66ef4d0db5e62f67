using Vyx2.Core;
using Zephra.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Finds the end date of the current campaign, when the items in the largest packages change.</summary>
public static class CampaignEndDateFormatter
{
    private static IPaymentsController Payments => ServiceLocator.GetInstance<IPaymentsController>();

    /// <summary>Returns null if no end date is planned. Then no countdown is shown.</summary>
    public static async Task<string?> GetCampaignEndDate(CancellationToken ct) => FindEndDate(await Payments.GetTopUps(ct), PackageId.TOP_UP_DIAMOND);

    public static async Task<string?> GetGiftCertificateCampaignEndDate(CancellationToken ct) =>
        FindEndDate(await Payments.GetAnonymousVipPackages(CurrentCountryModel.Value?.Region ?? "", ct), PackageId.GIFT_CERTIFICATE_DIAMOND);

    /// <summary>Returns the remaining time as text; empty if no end date is planned.</summary>
    public static async Task<string> GetCampaignEndDateText(CancellationToken ct)
    {
        if (await GetCampaignEndDate(ct) is not { } date)
            return "";

        var days = DaysUntil(date);
        if (days is null)
            Report.Error($"Key value: {date} is NOT a correct date format. Showing Coming Soon as fall back");

        return days switch
        {
            > 1 => Managers.LocalizationManager.Translate("VYX2_VIP_DAYSLEFT").Replace("{0}", $"{days}", StringComparison.Ordinal),
            1 => Managers.LocalizationManager.Translate("VYX2_VIP_DAYSLEFT_ONE"),
            _ => NewCampaignSoon(),
        };
    }

    public static string NewCampaignSoon() => Managers.LocalizationManager.Translate("VYX2_VIP_DAYSLEFT_SOON");

    /// <summary>Returns the number of calendar days until the date, by the server's clock; null if the text is not a date.</summary>
    public static int? DaysUntil(string? date) =>
        TimeUtility.TryParseUtc(date, TimeUtilityDateTimeFormat.YearMonthDate, out var end) ? TimeUtility.CalendarDaysDifference(CurrentServerTime.UtcNow, end) : null;

    private static string? FindEndDate(IEnumerable<IPackage> packages, string id)
    {
        var date = packages.Where(package => package.Id == id)
            .Select(package => package.Contents.Rewards.Find(reward => reward.Type == VipConstants.CAMPAIGN_INFO_REF)?.Variant).OfType<string>()
            .Select(variant => VYX2VIPHandler.GetVariantData(variant).Expires).OfType<string>().FirstOrDefault();
        return date ?? (RemoteConfigData.TryGetValue(RemoteConfigData.CampaignEndConfigName, out date) ? date : null);
    }
}
