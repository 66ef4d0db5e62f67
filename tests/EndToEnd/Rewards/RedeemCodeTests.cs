/*
 * Redeems codes for two players in turn and checks that a code is spent per player, whatever the
 * case of its letters.
 */
using EndToEnd.Net;
using Zephra.Rewards;

namespace EndToEnd.Rewards;

public sealed class RedeemCodeTests : IDisposable
{
    private readonly SignedInPlayer anna = new("Anna");

    public void Dispose() => anna.Dispose();

    [Fact]
    public void A_code_works_once_for_each_player()
    {
        Assert.Equal(new RedeemCodeResult(true, null), Redeem("welcome-2026"));
        Assert.Equal(new RedeemCodeResult(false, "alreadyRedeemed"), Redeem("WELCOME-2026"));
        Assert.Equal(new RedeemCodeResult(false, "notFound"), Redeem("WELCOME-1999"));

        anna.Become("Berta", anna.SignUpAnother("Berta"));
        Assert.Equal(new RedeemCodeResult(true, null), Redeem("WELCOME-2026"));
    }

    /// <summary>
    /// Reads the profile id at the call, so after Become the same helper redeems for Berta.
    /// </summary>
    private RedeemCodeResult? Redeem(string code) => Finish(new RedeemCodeRequest(anna.Session.Profile!.Id!, code, null).TrySend(default));
}
