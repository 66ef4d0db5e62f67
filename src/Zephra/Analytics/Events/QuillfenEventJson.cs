using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Zephra.Analytics;

/// <summary>Writes events as the analytics service reads them: without a value a member is null, and contexts name their type.</summary>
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
