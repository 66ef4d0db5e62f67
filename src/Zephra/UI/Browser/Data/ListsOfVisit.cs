namespace Zephra.UI;

/// <summary>Remembers the lists that a browser loads, to discard them when it closes: nothing keeps them up to date after that.</summary>
public sealed class ListsOfVisit(IBrowserController session) : IBrowserController
{
    private readonly HashSet<IBrowserDataHandle> handles = [];
    private IBrowserDataHandle? outdated;

    public IBrowserDataHandle GetDataHandle(string providerId, string? contentType, object? inputProviderData)
    {
        var handle = session.GetDataHandle(providerId, contentType, inputProviderData);
        handles.Add(handle);
        if (outdated != handle)
        {
            outdated?.Dispose();
            outdated = null;
        }

        return handle;
    }

    /// <param name="except">The list on the screen. It is discarded when the player opens another one.</param>
    public void Forget(IBrowserDataHandle? except = null)
    {
        outdated = except;
        foreach (var handle in handles)
        {
            if (handle != except)
                handle.Dispose();
        }
    }
}
