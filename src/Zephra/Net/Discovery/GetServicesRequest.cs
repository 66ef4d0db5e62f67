/*
 * Fetches the discovery document and turns a refusal, a default result or an empty text into a
 * ServiceException, so that DiscoveryService can use the answer without a null check.
 */
namespace Zephra.Net;

public sealed class GetServicesRequest : ServiceBaseRequest<GetServicesResponse>
{
    private const string Failure = "Failed to get Disco services";

    /// <summary>
    /// A missing address becomes an empty one in the request.
    /// </summary>
    public GetServicesRequest(string? url)
        : base(url, needsAuthorization: false) => Request.Url = url ?? "";

    protected override GetServicesResponse GetSuccessValue(HttpResponseData response) =>
        ((HttpResponseDataText)response).Text is { Length: > 0 } text
            ? FieldJson.Read<GetServicesResponse>(text)
            : throw new ServiceException(Failure);

    protected override GetServicesResponse GetFailureValue(HttpResponseData httpResponse) => throw new ServiceException(Failure);

    protected override GetServicesResponse GetDefaultValue() => throw new ServiceException(Failure);
}
