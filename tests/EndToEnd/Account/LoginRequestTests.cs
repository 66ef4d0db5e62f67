/*
 * Sends single login requests for a player who is already signed in, without going through the
 * game's screens, and checks what they put into the session or return.
 */
using EndToEnd.Net;
using Zephra.Account;
using Zephra.Net;

namespace EndToEnd.Account;

public sealed class LoginRequestTests : IDisposable
{
    private readonly SignedInPlayer anna = new("Anna");

    public void Dispose() => anna.Dispose();

    [Fact]
    public void A_token_says_whose_it_is_and_a_player_is_made_where_nobody_checks_for_bots()
    {
        // An empty login replaces the session's own, so the id checked below can only come from
        // the request.
        var login = anna.Session.Login = new Login();

        Assert.True(Finish(new GetUserInfoRequest().Send(default)));
        Assert.Equal((string?)anna.Session.Token!.ReadClaims()["id"], login.Id);

        var (made, profile) = Finish(Services.LoginService.CreateLoginAndProfile("Benny", isGuest: true, "secret", "en-GB").Send(default));
        Assert.Equal(("GB|Benny", "Benny"), (made!.LoginName, profile!.Name));
        // An id from the user info is not enough to count as data; a parsed login with an id and a
        // creation time is.
        Assert.Equal((false, true), (login.HasData(), LoginServiceParser.Parse("""{ "loginId": "7", "created": "2031-07-01T10:00:00Z" }""", null)!.HasData()));
    }
}
