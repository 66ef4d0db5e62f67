namespace Zephra.Net;

/// <summary>Replaces a request whose service does not exist yet.</summary>
public abstract class ServiceMockRequest<T>(string? baseUrl, bool needsAuthorization) : ServiceBaseRequest<T>(baseUrl, needsAuthorization)
{
    protected sealed override Task<T?> Exchange(CancellationToken ct) => Task.FromResult(GetMockValue());

    protected abstract T? GetMockValue();
}
