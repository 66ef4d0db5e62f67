/*
 * Asks for a password reset mail without authorization, so the body must identify the login by
 * name, culture and address.
 */
using System.Net;
using Zephra.Assets;
using Zephra.Net;

namespace Zephra.Account;

public sealed class ResetPasswordRequest(string emailAddress, string loginName) : EmailValidationRequest<ResetPasswordResponse>(
    "/v1/logins/emailvalidations/resetpassword/",
    new { culture = CurrentCountryModel.OrDefault.Culture, emailAddress, gameId = GameId, loginName },
    needsAuthorization: false)
{
    protected override ResetPasswordResponse GetSuccessValue(HttpResponseData response) => new(ResetPasswordResult.Success);

    // Both 400 and 422 count as NoMatch; another failure, such as 500, gives Unknown.
    protected override ResetPasswordResponse GetFailureValue(HttpResponseData httpResponse) =>
        new(Status is HttpStatusCode.BadRequest or HttpStatusCode.UnprocessableEntity ? ResetPasswordResult.NoMatch : ResetPasswordResult.Unknown);
}
