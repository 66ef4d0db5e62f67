/*
 * Fetches the signed-in player's legal state and permissions with one GraphQL query. The caller
 * gets either a state or a ServiceException, as GetFailureValue throws instead of returning a
 * value.
 */
using Zephra.Net;

namespace Zephra.Account;

public sealed class GetPrivacyStateEdgeRequest : ServiceFederationRequest<UserPrivacyStateResponse>
{
    public GetPrivacyStateEdgeRequest() : base(needsAuthorization: true) => FederationData = new() { GraphQLAssetAddress = "GetPrivacyState" };

    protected override UserPrivacyStateResponse? GetSuccessValue(HttpResponseData response)
    {
        if (ReadAt<UserPrivacyStateResponse>(response, "data.profiles.me") is { } state)
            return state;

        // A response can count as successful and still lack the player's data, for example when
        // GraphQL reports errors in the body. It is then handled as a failure.
        LogServiceError();
        return GetFailureValue(response);
    }

    protected override UserPrivacyStateResponse? GetFailureValue(HttpResponseData httpResponse)
    {
        // A body without an errors list adds nothing to the message.
        foreach (var error in ReadAt<GraphQLError[]>(httpResponse, "errors") ?? [])
            httpResponse.ErrorMessage += ".\nWith edge message: " + error.Message;
        throw new ServiceException(httpResponse.ErrorMessage);
    }
}
