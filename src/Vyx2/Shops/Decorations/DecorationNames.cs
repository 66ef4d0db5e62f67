/*
 * Works out which texture a decoration should show at the moment. Find picks a source by type: the
 * weekly theme from a clothes listing, the campaign from the diamond packages or the remote
 * configuration, or a billboard entry from that configuration. Theme and campaign names then get a
 * postfix for the decoration, so DiamondPoster3 ends in "_3". FindDiamondItem returns a whole
 * listing instead, because its caller also needs the colours.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Core;
using Zephra.Net;
using Zephra.Shops;
using static Vyx2.Shops.AutomateUpdateContentConstants;

namespace Vyx2.Shops;

/// <summary>Finds the name of a decoration's current texture. New textures can be published under these names without a new release.</summary>
public static class DecorationNames
{
    private const string ClothesShopId = "6";
    private const int PartsOfTheme = 3;
    /// <summary>
    /// The size of the one page that is requested. Filtering happens afterwards, so items beyond
    /// this page are not considered.
    /// </summary>
    private const int MostDiamondItems = 100;

    private static IManagedListingService Listings => Services.Require<IManagedListingService>();

    /// <summary>Returns null or an empty text if there is nothing to show.</summary>
    public static async Task<string?> Find(AutomateContentType type, CancellationToken ct) => type switch
    {
        AutomateContentType.ThemeStoreFront => await GetWeeklyThemeName(ct) is { } theme ? theme + ThemeStoreFrontPostfix : FallbackThemeKey,
        AutomateContentType.ThemeStoreLogo => await GetWeeklyThemeName(ct) is { } theme ? theme + ThemeStoreLogoPostfix : null,
        AutomateContentType.CampaignPetBillboard => await OfCampaign(CampaignPetBillboard, withSale: false, ct),
        AutomateContentType.DiamondWindowGirl => await OfCampaign(CampaignDiamondWindowGirlPostfix, withSale: true, ct),
        AutomateContentType.DiamondWindowBoy => await OfCampaign(CampaignDiamondWindowBoyPostfix, withSale: true, ct),
        AutomateContentType.Billboard => GetConfigEntry(BillboardNameKey),
        >= AutomateContentType.DiamondPoster1 and <= AutomateContentType.DiamondPoster5 =>
            await OfCampaign($"{DiamondShopPoster}_{type - AutomateContentType.DiamondPoster1 + 1}", withSale: true, ct),
        _ => null,
    };

    /// <summary>Finds an item that costs diamonds, has a picture and suits the player's gender. The first such item has number 1.</summary>
    public static async Task<ZephraItemRelation?> FindDiamondItem(int number, CancellationToken ct)
    {
        // A missing profile attribute or any value other than girl counts as boy.
        var gender = MyProfile.Instance.Attributes?.Gender == AvatarContentConstants.GenderGirl ? ItemTags.Girl : ItemTags.Boy;
        var listings = await Listings.GetShopListingsAsync(ClothesShopId, [ItemTags.Garment, ItemTags.Diamond], page: 1, MostDiamondItems, ct);
        // The request narrows by tags, while currency, picture and gender are checked here. If
        // fewer items pass than the number asks for, the result is null.
        return listings.OfType<ZephraItemRelation>()
            .Where(item => item.Listing?.Price?.Currency == "hard" && !string.IsNullOrEmpty(item.Snapshot) && ShopUtility.ItemContainsTag(item, gender))
            .ElementAtOrDefault(number - 1);
    }

    /// <summary>Returns the name of the weekly theme. It is taken from the first item for boys in the clothes shop.</summary>
    private static async Task<string?> GetWeeklyThemeName(CancellationToken ct)
    {
        var listings = await Listings.GetShopListingsAsync(ClothesShopId, [ItemTags.Garment, ItemTags.Boy], page: 1, pageSize: 1, ct);
        // Keeps the first three parts of the look-up id: "a_b_c_d" gives "a_b_c". An id with fewer
        // parts, or an empty page, gives null.
        return listings is [var first, ..] && first.Item.LookUpId?.Split('_') is { Length: >= PartsOfTheme } parts ? string.Join('_', parts[..PartsOfTheme]) : null;
    }

    /// <summary>
    /// Without a campaign name the result is null, not a bare postfix that would look like a real
    /// texture name.
    /// </summary>
    private static async Task<string?> OfCampaign(string postfix, bool withSale, CancellationToken ct) =>
        await GetCampaignName(withSale, ct) is { Length: > 0 } name ? name + postfix : null;

    private static async Task<string?> GetCampaignName(bool withSale, CancellationToken ct)
    {
        var payments = ServiceLocator.GetInstance<IPaymentsController>();
        var name = FindCampaignName(await payments.GetTopUps(ct));
        // The name in the packages comes first, and the configuration is asked when they have
        // none.
        if (string.IsNullOrEmpty(name))
            name = GetConfigEntry(CampaignNameKey);
        // The sale postfix goes directly after the name, before the decoration's own postfix. An
        // empty name must stay empty, or OfCampaign would take the postfix alone for a campaign.
        return !string.IsNullOrEmpty(name) && withSale && payments.PaymentSale.HasAnySale ? name + SalePostfixKey : name;
    }

    private static string? FindCampaignName(IEnumerable<IPackage> packages)
    {
        string? name = "";
        foreach (var package in packages.Where(package => package.Id == PackageId.TOP_UP_DIAMOND))
        {
            var rewards = package.Contents.Rewards;
            if (rewards.FindLast(reward => reward.Type == VipConstants.CAMPAIGN_INFO_REF)?.Variant is { } info)
            {
                name = VYX2VIPHandler.GetVariantData(info).CampaignName;
                continue;
            }

            // Without a campaign info reward, the first name that is not empty counts: "", "",
            // "spring" gives "spring". If all are empty the result is null, and the next package
            // is tried.
            name = rewards.Select(reward => VYX2VIPHandler.GetVariantData(reward.Variant).CampaignName).SkipWhile(found => found is "").FirstOrDefault();
            if (!string.IsNullOrEmpty(name))
                break;
        }

        return name;
    }

    /// <summary>
    /// A missing key is reported as an error, but the caller merely gets null and shows nothing for
    /// it.
    /// </summary>
    private static string? GetConfigEntry(string key)
    {
        if (RemoteConfigData.TryGetValue(key, out string? value))
            return value;

        Report.Error($"{key} is missing from the remote configuration");
        return null;
    }
}
