namespace Zephra.Net;

/// <summary>Lets a few requests travel at a time; the others wait in the order in which they came.</summary>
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

    /// <summary>Takes a request out, whether it has travelled or not.</summary>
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
