namespace Zephra.Net;

/// <summary>Limits how many requests are under way at once; the others wait in the order in which they were submitted.</summary>
internal sealed class HttpRequestQueue
{
    private const int MaxConcurrentRequests = 5;

    private readonly List<HttpRequest> activeRequests = [];
    private readonly List<HttpRequest> queuedRequests = [];

    public bool IsBusy => activeRequests.Count > 0;

    public void Submit(HttpRequest request)
    {
        queuedRequests.Add(request);
        StartNext();
    }

    /// <summary>Removes a request, whether it is still waiting or already under way.</summary>
    public void Remove(HttpRequest request)
    {
        if (!queuedRequests.Remove(request) && activeRequests.Remove(request))
            StartNext();
    }

    private void StartNext()
    {
        if (queuedRequests.Count == 0 || activeRequests.Count >= MaxConcurrentRequests)
            return;

        var next = queuedRequests[0];
        queuedRequests.RemoveAt(0);
        activeRequests.Add(next);
        _ = next.Start();
    }
}
