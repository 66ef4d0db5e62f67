namespace Zephra.UI;

/// <summary>Forgets all lists that a browser has shown when it closes. Nobody keeps them up to date from then on, so the session must not keep them.</summary>
public sealed class ListsOfVisit(IBrowserController session) : IBrowserController
{
    private readonly HashSet<IBrowserDataHandle> handles = [];

    public IBrowserDataHandle GetDataHandle(string providerId, string? contentType, object? inputProviderData)
    {
        var handle = session.GetDataHandle(providerId, contentType, inputProviderData);
        handles.Add(handle);
        return handle;
    }

    /// <param name="except">The list that stays.</param>
    public void Forget(IBrowserDataHandle? except = null)
    {
        foreach (var handle in handles)
        {
            if (handle != except)
                handle.Dispose();
        }
    }
}
