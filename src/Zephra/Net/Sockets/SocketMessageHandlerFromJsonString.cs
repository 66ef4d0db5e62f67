using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Reads a message into its payload and calls back. One without content counts as an empty one.</summary>
public class SocketMessageHandlerFromJsonString<T>(string type, Action<T>? onSuccess) : SocketMessageHandler(type)
{
    protected Action<T>? OnSuccess { get; } = onSuccess;

    public override void Process(string? rawData)
    {
        var payload = Read(rawData);
        OnSuccess?.Invoke(payload);
    }

    protected static T Read(string? rawData) =>
        JsonConvert.DeserializeObject<T>(string.IsNullOrWhiteSpace(rawData) || rawData == "null" ? typeof(T).IsArray ? "[]" : "{}" : rawData)!;
}
