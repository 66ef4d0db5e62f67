namespace Zephra.Net;

/// <summary>Handles the messages of one type.</summary>
public abstract class SocketMessageHandler(string type)
{
    public string Type { get; } = type;

    public virtual string GetEventType() => Type;

    public abstract void Process(string? rawData);
}
