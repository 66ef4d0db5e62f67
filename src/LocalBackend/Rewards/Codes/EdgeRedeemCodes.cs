/*
 * Handles two kinds of codes: those of gifts, which are looked up in the database first, and those
 * listed in the seed file. VoucherHasItems only looks, while RedeemCode records the use of a code
 * before it pays anything out. Clothes that the player already has are replaced by coins. Failures
 * to redeem are reported as an error name inside the answer.
 */
using LocalBackend.Net;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Exchanges codes for currency, VIP days and clothes. Each player can use a code once; the code of a gift works only once in all.</summary>
internal sealed class EdgeRedeemCodes(Backend backend) : IService
{
    /// <summary>Rewards of codes, with their names in the seed and in answers to clients.</summary>
    private static readonly (string Seed, string Reference)[] Things = [("soft", "SoftCurrency"), ("hard", "HardCurrency"), ("vipDays", "DaysVip")];

    public string Id => "edgeredeemcodes";

    /// <summary>
    /// For VoucherHasItems, the success entry is itself the yes or no, so false does not mean a
    /// failure.
    /// </summary>
    public void Map(Routes routes) => routes.GraphQl(new Operations(backend.Settings)
        .Add("VoucherHasItems", Access.Player, call => Answer("voucherHasItems", null, HasItems(call)))
        .Add("RedeemCode", Access.Player, Redeem));

    private static JObject Answer(string operation, string? error, bool isSuccess) =>
        new() { [operation] = new JObject { ["success"] = isSuccess, ["error"] = error } };

    /// <summary>
    /// Both operations look codes up in this form: " abc1 " becomes "ABC1". Keys in the seed file
    /// must be upper case, because the lookup there is case-sensitive.
    /// </summary>
    private static string CodeOf(GraphQlCall call) => call.Text("redeemCode").Trim().ToUpperInvariant();

    /// <summary>The clothes of a code for "Girl" or "Boy"; null for any other gender, if there are any.</summary>
    private static string[]? ItemsOf(JObject? worth, string? gender) =>
        worth?["items"] is { } byGender ? byGender[gender?.ToLowerInvariant() ?? ""]?.ToObject<string[]>() : [];

    /// <summary>
    /// Null if the code is not listed or its entry is not an object.
    /// </summary>
    private JObject? WorthOf(string code) => backend.Content.Json("seed/codes.json", new JObject())[code] as JObject;

    /// <summary>Whether a code brings clothes to a player, who is then asked for whom they are.</summary>
    private bool HasItems(GraphQlCall call)
    {
        var (db, player, code) = (call.Http.Db, call.Http.Player.ProfileId, CodeOf(call));
        // The gender stored for the player decides here, whereas Redeem goes by the one sent with
        // the call.
        var gender = Order.GenderOf(db, player);
        var clothes = GiftCodes.Find(db, code) is { } gift
            ? gift.Offer.Items.Where(item => item.Gender == gender).Select(item => item.Id)
            : ItemsOf(WorthOf(code), gender.ToString());
        // Clothes are null if a seed code has none for this gender; the comparison with true turns
        // that into false.
        return clothes?.Any(item => Gift.Lacks(db, player, item)) == true;
    }

    private JObject Redeem(GraphQlCall call)
    {
        var (db, player) = (call.Http.Db, call.Http.Player.ProfileId);
        var code = CodeOf(call);
        if (GiftCodes.Find(db, code) is { } gift)
        {
            // Compares names without regard to case. If the gender is missing or unknown, Find
            // returns the enum's zero value, not null.
            var gender = Array.Find(Enum.GetValues<ItemsGender>(), known => known.ToString().Equals(call.TextOrNull("gender"), StringComparison.OrdinalIgnoreCase));
            // Null means that the gift was used before. Otherwise the result is the number of
            // things the player already had, and 0 counts as success.
            if (GiftCodes.Redeem(call.Http, player, gift, gender, backend.Clock.Now) is not { } had)
                return Answer("redeem", "alreadyRedeemed", isSuccess: false);

            PayInstead(call.Http, player, had);
            backend.Bonuses.ComeBack(call.Http, player);
            return Answer("redeem", null, isSuccess: true);
        }

        if (WorthOf(code) is not { } worth)
            return Answer("redeem", "notFound", isSuccess: false);

        // Comes before the code is recorded, so that a wrong gender does not use it up. A code
        // without clothes yields an empty array and passes with any gender.
        if (ItemsOf(worth, call.TextOrNull("gender")) is not { } all)
            return Answer("redeem", "invalidInput", isSuccess: false);
        // Records and checks in one statement: no inserted row means that this player has used the
        // code. Everything below pays out, so it must stay after this.
        if (db.Execute($"insert or ignore into redeemed_codes (profile_id, code) values ({player}, {code})") == 0)
            return Answer("redeem", "alreadyRedeemed", isSuccess: false);

        // Settled before the clothes are added, since new ones could otherwise count as already
        // owned.
        var items = Array.FindAll(all, item => Gift.Lacks(db, player, item));
        var currencies = worth.Properties().Where(thing => thing.Name is "soft" or "hard").Select(thing => (thing.Name, (long)thing.Value));
        call.Http.Notify(player, PresenceNews.BalanceChanged, Wallets.Change(db, player, currencies));
        // Fractions are possible: 0.5 grants twelve hours.
        if ((double?)worth["vipDays"] is { } days)
        {
            Memberships.Grant(call.Http, player, TimeSpan.FromDays(days), backend.Clock.Now);
            backend.Bonuses.ComeBack(call.Http, player);
        }

        backend.Collects.AddItems(call.Http, player, "redeem_item", items, subType: code);
        // Of three clothes with one already owned, two are added above and one is paid in coins
        // here.
        PayInstead(call.Http, player, all.Length - items.Length);
        // Lists the code's own amounts and one entry for each added piece of clothing. Coins paid
        // in place of owned clothes are not included.
        call.Http.Notify(player, PresenceNews.TransactionComplete, new JObject
        {
            ["TransactionKind"] = "Redeem",
            ["ProductContentType"] = "Redeem",
            ["BundledItems"] = new JArray(Things.Where(thing => worth.ContainsKey(thing.Seed))
                .Select(thing => new JObject { ["ItemReference"] = thing.Reference, ["Amount"] = worth[thing.Seed] })
                .Concat(items.Select(_ => new JObject { ["ItemReference"] = "curatedcontentitemtemplates_v2", ["Amount"] = 1 }))),
        });
        return Answer("redeem", null, isSuccess: true);
    }

    /// <summary>Pays coins in place of things that the player has.</summary>
    private void PayInstead(IChange change, string player, int things)
    {
        // With nothing to replace, no payment is made. At 50 coins a thing, two things bring one
        // payment of 100.
        if (things > 0)
            backend.Grants.Pay(change, player, Grants.HasThing, new Amounts(Coins: things * backend.Grants.AmountsOf(Grants.HasThing).Coins));
    }
}
