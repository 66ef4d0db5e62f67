using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Zephra.Analytics;

/// <summary>Writes events as JSON for the analytics service: members without a value are null, and contexts contain the name of their type.</summary>
public static class QuillfenEventJson
{
    private static readonly JsonSerializerSettings Settings = new()
    {
        ContractResolver = new DefaultContractResolver { NamingStrategy = new CamelCaseNamingStrategy() },
        SerializationBinder = ContextTypeNameBinder.Instance,
        Formatting = Formatting.Indented,
    };

    public static string Write(QuillfenBaseEvent quillfenEvent) => JsonConvert.SerializeObject(quillfenEvent, Settings);
}
