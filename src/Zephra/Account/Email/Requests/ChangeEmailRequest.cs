/*
 * Asks the backend to change the signed-in player's address and translates its answer into a
 * ChangeEmailResult. The status code decides first; only a 409 needs its body read, because it
 * covers several refusals. Reasons that cannot be recognised are reported and become Unknown.
 */
using System.Net;
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

public sealed class ChangeEmailRequest(string emailAddress)
    : EmailValidationRequest<ChangeEmailResponse>(OwnValidations + "/emailchange", new { emailAddress, gameId = GameId }, needsAuthorization: true)
{
    protected override ChangeEmailResponse GetSuccessValue(HttpResponseData response) => new(ChangeEmailResult.Success);

    // For example, 422 becomes Blocked without a look at the body, and 500 becomes Unknown.
    protected override ChangeEmailResponse GetFailureValue(HttpResponseData httpResponse) => new(Status switch
    {
        HttpStatusCode.Conflict => Handle409(httpResponse.ErrorMessage),
        HttpStatusCode.UnprocessableEntity => ChangeEmailResult.Blocked,
        _ => ChangeEmailResult.Unknown,
    });

    private static ChangeEmailResult Handle409(string body)
    {
        try
        {
            // The arms run from specific to general. A body of {} reaches the third with a null
            // phrase; an empty body deserialises to null and reaches the last.
            return JsonConvert.DeserializeObject<ErrorResponse>(body) switch
            {
                { ReasonPhrase: "emailAddressAlreadyStored" } => ChangeEmailResult.AlreadySet,
                { ReasonPhrase: "noEmailAddressRegistered" } => ChangeEmailResult.NoEmailRegistered,
                { ReasonPhrase: var other } => Unknown("Reason phrase unknown: " + other),
                null => Unknown("Failed to parse error response: result was null"),
            };
        }
        catch (JsonException e)
        {
            // Malformed JSON is reported here, so the caller gets a result instead of an
            // exception.
            Report.Exception(e, "It cannot be read why the e-mail address was refused");
            return ChangeEmailResult.Unknown;
        }
    }

    private static ChangeEmailResult Unknown(string complaint)
    {
        Report.Error("The e-mail address was refused: " + complaint);
        return ChangeEmailResult.Unknown;
    }

    private sealed record ErrorResponse(string? Message, string? ReasonPhrase);
}
