using System.Collections;
using System.Numerics;
using System.Reflection;
using Engine.UI;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Engine;

/// <summary>
/// Makes the JSON library read and write the members that <see cref="AuthoredMembers"/>
/// selects, and understand short forms of common values.
/// </summary>
internal sealed class AuthoredJson : DefaultContractResolver
{
    private static readonly AuthoredJson Contracts = new();

    private static readonly JsonConverter[] Forms =
    [
        new NumberListJson<Vector2>(["x", "y"], n => new Vector2(n[0], n[1]), v => [v.X, v.Y]),
        new NumberListJson<Vector3>(["x", "y", "z"], n => new Vector3(n[0], n[1], n[2]), v => [v.X, v.Y, v.Z]),
        new NumberListJson<Vector4>(["x", "y", "z", "w"], n => new Vector4(n[0], n[1], n[2], n[3]), v => [v.X, v.Y, v.Z, v.W]),
        new NumberListJson<Quaternion>(["x", "y", "z", "w"], n => new Quaternion(n[0], n[1], n[2], n[3]), q => [q.X, q.Y, q.Z, q.W]),
        new NumberListJson<Padding>(
            ["left", "right", "top", "bottom"], n => new Padding((int)n[0], (int)n[1], (int)n[2], (int)n[3]), p => [p.Left, p.Right, p.Top, p.Bottom]),
        new NumberListJson<Rect>(["x", "y", "width", "height"], n => new Rect(n[0], n[1], n[2], n[3]), r => [r.X, r.Y, r.Width, r.Height]),
        new ColorJson(),
        new StructJson(),
    ];

    /// <summary>Creates a serializer. A strict one rejects unknown names, which are probably typing errors in content files.</summary>
    public static JsonSerializer Serializer(bool isStrict, TreeIds? ids = null) => JsonSerializer.Create(new JsonSerializerSettings
    {
        ContractResolver = Contracts,
        Converters = [.. Forms, new ReferenceJson(ids)],
        DateParseHandling = DateParseHandling.None,
        MissingMemberHandling = isStrict ? MissingMemberHandling.Error : MissingMemberHandling.Ignore,
    });

    public static NumberListJson<T> FormOf<T>()
        where T : struct => Forms.OfType<NumberListJson<T>>().First();

    protected override List<MemberInfo> GetSerializableMembers(Type objectType) => [.. AuthoredMembers.Of(objectType).Select(member => member.Info)];

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        property.ValueProvider = Array.Find(AuthoredMembers.Of(member.ReflectedType!), known => known.Info.Equals(member));
        property.Readable = true;
        property.Writable = true;

        // Nested data keeps the values that the file does not mention, but a list is always replaced as a whole.
        if (typeof(IEnumerable).IsAssignableFrom(property.PropertyType))
            property.ObjectCreationHandling = ObjectCreationHandling.Replace;
        return property;
    }
}
