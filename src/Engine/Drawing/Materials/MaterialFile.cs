/*
 * Turns JSON text into a Material: Read fills a fresh instance, whose initial values stand for
 * whatever the text omits, and passes the values on through the material's setters. A failure to
 * read or parse is rethrown with the name of the file.
 */
namespace Engine.Drawing;

/// <summary>The content of a material file.</summary>
internal sealed class MaterialFile
{
    public string Shader { get; set; } = Material.Plain;

    public Dictionary<string, float> Floats { get; set; } = [];

    public Dictionary<string, Color> Colors { get; set; } = [];

    public Dictionary<string, Texture> Textures { get; set; } = [];

    public List<string> Keywords { get; set; } = [];

    public static Material Read(ResourceFile file)
    {
        var content = new MaterialFile();
        try
        {
            using var reader = new Newtonsoft.Json.JsonTextReader(new StringReader(file.ReadText()));
            AuthoredJson.Serializer(isStrict: true).Populate(reader, content);
        }
        catch (Exception e)
        {
            throw DamagedContentException.From(file.Name, null, e);
        }

        // An unknown shader name is no error here: the material keeps the name but paints with the
        // default shader, because Shaders.Find falls back to it.
        var material = new Material(content.Shader) { Name = file.ShortName };
        foreach (var (name, value) in content.Floats)
            material.SetFloat(name, value);
        foreach (var (name, value) in content.Colors)
            material.SetColor(name, value);
        foreach (var (name, value) in content.Textures)
            material.SetTexture(name, value);
        foreach (var keyword in content.Keywords)
            material.SetKeyword(keyword, true);
        return material;
    }
}
