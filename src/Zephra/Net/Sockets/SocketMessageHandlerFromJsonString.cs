using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Deserialises a message's payload and passes it to the callback. A message without content gives an empty payload.</summary>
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
