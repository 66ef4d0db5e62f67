namespace Zephra.UI;

/// <summary>Remembers the lists that a browser loads, to discard them when it closes: nothing keeps them up to date after that.</summary>
public sealed class ListsOfVisit(IBrowserController session) : IBrowserController
{
    private readonly HashSet<IBrowserDataHandle> handles = [];

    public IBrowserDataHandle GetDataHandle(string providerId, string? contentType, object? inputProviderData)
    {
        var handle = session.GetDataHandle(providerId, contentType, inputProviderData);
        handles.Add(handle);
        return handle;
    }

    /// <param name="except">A list to keep.</param>
    public void Forget(IBrowserDataHandle? except = null)
    {
        foreach (var handle in handles)
        {
            if (handle != except)
                handle.Dispose();
        }
    }
}
