/*
 * Builds a ConfigAsset from JSON: "type" selects the class, "fields" fill the new object, and the
 * hooks run last. The overload for a file adds the file's name to errors from that work.
 */
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>Reads a configuration asset: its type, and its fields in the same form as those of a component.</summary>
internal static class ConfigFile
{
    public static ConfigAsset Read(ResourceFile file)
    {
        var source = JObject.Parse(file.ReadText());
        try
        {
            return Read(source, typeof(ConfigAsset), file.ShortName);
        }
        catch (Exception e)
        {
            throw DamagedContentException.From(file.Name, source, e);
        }
    }

    public static ConfigAsset Read(JObject source, Type kind, string name)
    {
        var type = TypeCatalogue.Get((string?)source["type"] ?? throw new ArgumentException("The file names no type."), kind);
        var asset = (ConfigAsset)Activator.CreateInstance(type, nonPublic: true)!;
        asset.Name = name;
        // Without "fields" the asset keeps its initial values, and both hooks still run.
        if (source["fields"] is { } fields)
            AuthoredJson.Serializer(isStrict: true).Populate(fields.CreateReader(), asset);
        asset.OnRead();
        asset.OnLoaded();
        return asset;
    }
}
