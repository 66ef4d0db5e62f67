namespace Zephra.Net;

/// <summary>Replaces the request for a list whose service does not exist yet; the list has one page.</summary>
public abstract class ServiceListingMockRequest<T>(string? baseUrl, bool needsAuthorization) : ServiceListingRequest<T>(baseUrl, needsAuthorization)
{
    protected sealed override Task<ServiceListingResponse<T>?> Exchange(CancellationToken ct) =>
        Task.FromResult<ServiceListingResponse<T>?>(new(GetMockValue(), HasNextPage: false));

    protected abstract T? GetMockValue();
}
