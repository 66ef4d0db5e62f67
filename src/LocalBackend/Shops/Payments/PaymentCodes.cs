using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>
/// Codes that tell a web page who the player is, so that its address need not contain the player's token. Each code works only once.
/// </summary>
internal sealed class PaymentCodes(Backend backend) : IService
{
    private const string OpensAPage = "page";

    private static readonly TimeSpan Life = TimeSpan.FromMinutes(5);

    public string Id => "paymentcodes";

    public void Map(Routes routes) => routes.Post("", Access.Player, call =>
        Reply.Json(new JObject { ["code"] = Issue(call.Db, call.Player.ProfileId, OpensAPage, Life) }));

    public string Issue(Transaction db, string profileId, string purpose, TimeSpan life)
    {
        var code = RandomToken.Create();
        db.Execute($"delete from payment_codes where expires <= {backend.Clock.Now}");
        db.Execute($"insert into payment_codes values ({RandomToken.Hash(code)}, {profileId}, {purpose}, {backend.Clock.Now + life})");
        return code;
    }

    /// <summary>The player to whom a code belongs. The code stays valid.</summary>
    public string? Holder(Transaction db, string code, string purpose) =>
        db.Text($"select profile_id from payment_codes where hash = {RandomToken.Hash(code)} and purpose = {purpose} and expires > {backend.Clock.Now}");

    public string? Spend(Transaction db, string code, string purpose)
    {
        var profileId = Holder(db, code, purpose);
        if (profileId is not null)
            db.Execute($"delete from payment_codes where hash = {RandomToken.Hash(code)}");
        return profileId;
    }

    /// <summary>The player who has opened a page, found by a code or a token. A code becomes invalid.</summary>
    public string? Visitor(Call call) => call.Query("accessToken") is { Length: > 0 } credential
        ? Spend(call.Db, credential, OpensAPage) ?? Logins.TokenHolder(call.Db, backend, credential)?.ProfileId
        : null;
}
