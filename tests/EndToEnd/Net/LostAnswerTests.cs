/*
 * Runs requests that change something against a backend that loses one answer, and checks that
 * each still ends in success. The theory passes only names, and each name picks its call from the
 * table. xUnit builds the class anew for each case, so a call finds a fresh player and backend and
 * leaves nothing to the next.
 */
using Vyx2.Creations;
using Zephra.Account;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;

namespace EndToEnd.Net;

/// <summary>The backend does what it is asked for, but the player's program does not hear of it and asks again.</summary>
public sealed class LostAnswerTests : IDisposable
{
    /// <summary>
    /// Each entry sends its request and returns whether the answer is the expected one. The status
    /// entry also counts the creations at the backend, where a repeated write would show as a
    /// second one.
    /// </summary>
    private static readonly Dictionary<string, Func<SignedInPlayer, bool>> Calls = new()
    {
        ["sign-up"] = _ =>
        {
            var request = Services.LoginService.CreateLoginAndProfileWithRecaptcha("Benny", isGuest: true, "secret", "en-GB", "");
            return Finish(request.Send(default)).Profile is { Name: "Benny" };
        },
        ["registration"] = player => Finish(Services.LoginService
            .UpdateLogin(Claim("id"), player.ProfileId, "Anna", isGuest: false, "secret", "my own").Send(default)) is { Login.IsGuest: false },
        ["deletion"] = player => Finish(new DeleteLoginProfileRequest(Claim("id"), player.ProfileId).Send(default)),
        ["code"] = player => Finish(new RedeemCodeRequest(player.ProfileId, "DENIM-2026", "boy").Send(default)) is { Success: true },
        ["status"] = player => Finish(UgcManager.WriteUgc(1, ["Hello"], [1], player.ProfileId, UGCTypeStrings.WAYD, null, "", "Public", null, "")) is { Id: not null }
            && player.Backend.Control.CreationsOf(player.ProfileId).Count == 1,
        ["clothes"] = player => Finish(new PurchaseItemsRequest(
            GameConfig.Instance.EnvironmentConfig.GameId!, player.ProfileId, [new ItemPurchaseData { ListingId = "6-girl_top_hoodie", ShopId = "6" }]).Send(default)) is [_],
    };

    private readonly SignedInPlayer anna = new("Anna");

    public static TheoryData<string> Names => [.. Calls.Keys];

    public void Dispose() => anna.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void A_change_whose_answer_is_lost_is_made_once_and_answered(string name)
    {
        Services.Instance.Add(new UgcService());
        anna.Backend.Control.AllowChat(anna.ProfileId);
        // Set as the last step before the call, since any request in between could use up the one
        // lost answer.
        anna.Backend.Control.LoseAnswerOnce();

        Assert.True(Calls[name](anna));
    }

    /// <summary>
    /// Reads from the token of the present session, so it needs a signed-in player.
    /// </summary>
    private static string Claim(string name) => (string)DataModels.Get<UserSession>().Token!.ReadClaims()[name]!;
}
