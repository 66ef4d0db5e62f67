/*
 * Wraps the value that a derived class reads from an answer together with the sign whether another
 * page follows. The three sealed overrides fix that sign, so derived classes override only the
 * OnGet methods, which give the default value of T otherwise.
 */
namespace Zephra.Net;

/// <summary>Requests one page of a list. The answer's "Link" header tells whether another page follows.</summary>
public abstract class ServiceListingRequest<T>(string? baseUrl, bool needsAuthorization)
    : ServiceBaseRequest<ServiceListingResponse<T>>(baseUrl, needsAuthorization)
{
    protected sealed override ServiceListingResponse<T> GetSuccessValue(HttpResponseData response) =>
        new(OnGetSuccessValue(response), HasNextPage());

    /// <summary>
    /// A failed request always reports no further page, so a caller that follows HasNextPage stops
    /// here.
    /// </summary>
    protected sealed override ServiceListingResponse<T> GetFailureValue(HttpResponseData httpResponse) =>
        new(OnGetFailureValue(httpResponse), HasNextPage: false);

    protected sealed override ServiceListingResponse<T> GetDefaultValue() => new(OnGetDefaultValue(), HasNextPage: false);

    protected virtual T? OnGetSuccessValue(HttpResponseData response) => default;

    protected virtual T? OnGetFailureValue(HttpResponseData response) => default;

    protected virtual T? OnGetDefaultValue() => default;
}
