namespace Zephra.UI;

/// <param name="id">What was clicked.</param>
/// <param name="data">What else the receiver should know.</param>
public sealed class ItemRendererEventArgs(string id, string data) : EventArgs
{
    public string Id { get; } = id;

    public string Data { get; } = data;
}
