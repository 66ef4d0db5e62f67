namespace Zephra.Net;

/// <summary>A message to a room's server that consists only of its code.</summary>
public class MultiplayerSocketMessage(string type) : ISocketMessage
{
    public string Type { get; } = type;

    public string GetMessageType() => Type;

    public object? MessageToBin() => null;

    public override string ToString() => "";
}
