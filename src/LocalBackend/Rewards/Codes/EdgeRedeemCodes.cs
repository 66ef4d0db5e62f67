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

    public void Map(Routes routes) => routes.GraphQl(new Operations(backend.Settings)
        .Add("VoucherHasItems", Access.Player, call => Answer("voucherHasItems", null, HasItems(call)))
        .Add("RedeemCode", Access.Player, Redeem));

    private static JObject Answer(string operation, string? error, bool isSuccess) =>
        new() { [operation] = new JObject { ["success"] = isSuccess, ["error"] = error } };

    private static string CodeOf(GraphQlCall call) => call.Text("redeemCode").Trim().ToUpperInvariant();

    private JObject? WorthOf(string code) => backend.Content.Json("seed/codes.json", new JObject())[code] as JObject;

    private bool HasItems(GraphQlCall call) =>
        GiftCodes.Find(call.Http.Db, CodeOf(call)) is { Offer.Items.Count: > 0 } || WorthOf(CodeOf(call))?["items"] is not null;

    private JObject Redeem(GraphQlCall call)
    {
        var (db, player) = (call.Http.Db, call.Http.Player.ProfileId);
        var code = CodeOf(call);
        if (GiftCodes.Find(db, code) is { } gift)
        {
            var gender = Array.Find(Enum.GetValues<ItemsGender>(), known => known.ToString().Equals(call.TextOrNull("gender"), StringComparison.OrdinalIgnoreCase));
            var isFirst = GiftCodes.Redeem(call.Http, player, gift, gender, backend.Clock.Now);
            return Answer("redeem", isFirst ? null : "alreadyRedeemed", isFirst);
        }

        if (WorthOf(code) is not { } worth)
            return Answer("redeem", "notFound", isSuccess: false);

        var items = worth["items"] is { } byGender ? byGender[call.TextOrNull("gender")?.ToLowerInvariant() ?? ""]?.ToObject<string[]>() : [];
        if (items is null)
            return Answer("redeem", "invalidInput", isSuccess: false);
        if (db.Execute($"insert or ignore into redeemed_codes (profile_id, code) values ({player}, {code})") == 0)
            return Answer("redeem", "alreadyRedeemed", isSuccess: false);

        var currencies = worth.Properties().Where(thing => thing.Name is "soft" or "hard").Select(thing => (thing.Name, (long)thing.Value));
        call.Http.Notify(player, PresenceNews.BalanceChanged, Wallets.Change(db, player, currencies));
        if ((double?)worth["vipDays"] is { } days)
            Memberships.Grant(call.Http, player, TimeSpan.FromDays(days), backend.Clock.Now);

        backend.Collects.AddItems(call.Http, player, "redeem_item", items, subType: code);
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
}
