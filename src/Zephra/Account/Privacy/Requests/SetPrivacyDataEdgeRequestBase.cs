/*
 * Runs a GraphQL mutation whose name and variables the derived class supplies, and reads the
 * outcome under data.privacy. Success returns the legal state in the outcome; everything else ends
 * in GetFailureValue, which throws. The outcome is kept in MutationResponse so that the failure
 * path can tell a refusal by the backend from other failures.
 */
using Zephra.Net;

namespace Zephra.Account;

/// <summary>Sends the backend one piece of data that the law requires, and returns the new legal state.</summary>
public abstract class SetPrivacyDataEdgeRequestBase : ServiceFederationRequest<UserLegalStateResponse>
{
    /// <summary>
    /// Also the name of the field in the answer: "saveYearOfBirth" is looked up at
    /// data.privacy.saveYearOfBirth, so a wrong name makes even an accepted change look failed.
    /// </summary>
    private readonly string mutation;

    protected SetPrivacyDataEdgeRequestBase(string document, string mutation, object variables) : base(needsAuthorization: true)
    {
        this.mutation = mutation;
        FederationData = new() { GraphQLAssetAddress = document, Variables = variables };
    }

    /// <summary>
    /// Stays null if no outcome was read, and GetFailureValue then throws a plain ServiceException.
    /// </summary>
    private Outcome? MutationResponse { get; set; }

    protected override UserLegalStateResponse? GetSuccessValue(HttpResponseData response)
    {
        MutationResponse = ReadAt<Outcome>(response, "data.privacy." + mutation);
        if (MutationResponse is { Success: true })
            return MutationResponse.Data;

        LogServiceError();
        return GetFailureValue(response);
    }

    /// <summary>
    /// Callers that treat a refusal differently must catch LegalStepRefusedException first, since
    /// it is a ServiceException too.
    /// </summary>
    protected override UserLegalStateResponse? GetFailureValue(HttpResponseData httpResponse)
    {
        var failure = $"{GetType().Name}.GetFailureValue - Request at url {Request.Url} failed with ";
        throw MutationResponse?.Error is { } error
            ? new LegalStepRefusedException($"{failure}reason: {error.Reason} and message: {error.Message}")
            : new ServiceException($"{failure}message: {httpResponse.ErrorMessage}");
    }

    private sealed record Outcome(bool Success, UserLegalStateResponse? Data, GraphqlMutationError? Error);
}
