using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Writes and reads plain data as JSON. Members appear in the order of declaration under their
/// exact names, enums as numbers. Reading does not change members that the text leaves out.
/// </summary>
public static class FieldJson
{
    public static string Write(object data, bool indented = false)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        using var writer = new JsonTextWriter(text) { Formatting = indented ? Formatting.Indented : Formatting.None };
        AuthoredJson.Serializer(isStrict: false).Serialize(writer, data);
        return text.ToString();
    }

    public static T Read<T>(string json)
        where T : new()
    {
        object data = new T();
        Overwrite(json, data);
        return (T)data;
    }

    /// <summary>Reads a value in the form that fields of content files have.</summary>
    public static object? ReadValue(JToken value, Type type) => value.ToObject(type, AuthoredJson.Serializer(isStrict: true));

    public static void Overwrite(string json, object data)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        AuthoredJson.Serializer(isStrict: false).Populate(reader, data);
        (data as ConfigAsset)?.OnRead();
    }
}
