namespace Zephra.UI;

/// <param name="id">The id of the clicked item.</param>
/// <param name="data">Further information for the receiver.</param>
public sealed class ItemRendererEventArgs(string id, string data) : EventArgs
{
    public string Id { get; } = id;

    public string Data { get; } = data;
}
