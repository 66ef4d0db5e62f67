/*
 * Checks how answers of the backend become results for mail addresses and for deleting an account.
 * The constructor makes the two services known and signs in the profile "anna", whose id appears
 * in the address of the request. Each test queues its answers first, then runs the calls to their
 * end and compares the results, and for the mail calls also what was sent.
 */
using Engine;
using Zephra.Account;
using Zephra.Core;
using Zephra.Social;
using Zephra.Tests.Net;

namespace Zephra.Tests;

public sealed class AccountServiceTests : IDisposable
{
    private const string Address = "anna@example.com";

    private readonly Runtime runtime = new();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly EmailValidationService mails = new();

    public AccountServiceTests()
    {
        RecordingLog.Install();
        Environments.Install();
        Environments.Discover("emailvalidation", "edgelogins");
        // The profile and a token that does not run out are both set before the first call.
        var session = DataModels.Get<UserSession>();
        (session.Profile, session.Token) = (new Profile("anna"), new TokenInfo { AccessToken = "token", ExpiresAt = DateTime.MaxValue });
    }

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// The three words belong to the first address, the change and the reset, in that order. One
    /// answer can mean different things: with 409 the first address is AlreadySet whatever the body
    /// says, the change looks at reasonPhrase and gives Unknown if it can't be read, and the reset
    /// gives Unknown in all three cases.
    /// </summary>
    [Theory]
    [InlineData(204, "", "Success Success Success")]
    [InlineData(400, "", "Unknown Unknown NoMatch")]
    [InlineData(422, "", "Blocked Blocked NoMatch")]
    [InlineData(409, """{"reasonPhrase": "emailAddressAlreadyStored"}""", "AlreadySet AlreadySet Unknown")]
    [InlineData(409, """{"reasonPhrase": "noEmailAddressRegistered"}""", "AlreadySet NoEmailRegistered Unknown")]
    [InlineData(409, "<html>", "AlreadySet Unknown Unknown")]
    public void What_the_mail_service_answers_becomes_a_result(int status, string body, string firstChangeAndReset)
    {
        // One answer for each of the three calls below.
        servers.Answer(status, body).Answer(status, body).Answer(status, body);

        var first = Script.Finish(mails.RegisterEmail(Address, default));
        var change = Script.Finish(mails.ChangeEmail(Address, default));
        var reset = Script.Finish(mails.ResetPassword("Anna", Address, default));

        Assert.Equal(firstChangeAndReset, $"{first.Result} {change.Result} {reset.Result}");
        Assert.Equal("https://emailvalidation/v1/profiles/anna/emailvalidations/firstemail/", servers.Sent[0].Url);
        // The body is compared as text, so the order of its properties counts too. The login name
        // keeps the capital letter that was passed in.
        Assert.Equal("""{"culture":"en-US","emailAddress":"anna@example.com","gameId":"game","loginName":"Anna"}""", servers.Sent[2].Body);
    }

    /// <summary>
    /// Status 200 alone is not enough. A false, or null data with an error beside it, counts as not
    /// deleted, just like a refusal with 403.
    /// </summary>
    [Theory]
    [InlineData(200, """{"data": {"deleteLoginProfile": true}}""", true)]
    [InlineData(200, """{"data": {"deleteLoginProfile": false}}""", false)]
    [InlineData(200, """{"data": null, "errors": [{"message": "forbidden"}]}""", false)]
    [InlineData(403, "", false)]
    public void An_account_counts_as_deleted_only_where_the_backend_says_so(int status, string body, bool isDeleted)
    {
        servers.Answer(status, body);

        Assert.Equal(isDeleted, Script.Finish(new AccountService().DeleteAccount(new() { Id = "login", ProfileId = "anna" }, default)));
    }
}
