/*
 * Asks the backend to store a first address for the signed-in player and maps the status code to a
 * RegisterEmailResult.
 */
using System.Net;
using Zephra.Net;

namespace Zephra.Account;

public sealed class RegisterEmailRequest(string emailAddress)
    : EmailValidationRequest<RegisterEmailResponse>(OwnValidations + "/firstemail/", new { emailAddress, gameId = GameId }, needsAuthorization: true)
{
    protected override RegisterEmailResponse GetSuccessValue(HttpResponseData response) => new(RegisterEmailResult.Success);

    // Here a 409 means just one thing, AlreadySet, so the body is not read; 422 gives Blocked.
    protected override RegisterEmailResponse GetFailureValue(HttpResponseData httpResponse) => new(Status switch
    {
        HttpStatusCode.Conflict => RegisterEmailResult.AlreadySet,
        HttpStatusCode.UnprocessableEntity => RegisterEmailResult.Blocked,
        _ => RegisterEmailResult.Unknown,
    });
}
