namespace Engine.Drawing;

/// <summary>A way of painting, by name, with the values it takes.</summary>
public sealed class Material : EngineObject
{
    public const string Plain = "default";

    private readonly Dictionary<string, object> values = [];

    public Material(string shader = Plain) => Shader = shader;

    public Material(Material original)
    {
        Name = original.Name;
        Shader = original.Shader;
        foreach (var (key, value) in original.values)
            values[key] = value;
    }

    /// <summary>The name of the paint function. Changing it keeps the values.</summary>
    public string Shader { get; set; }

    internal bool IsPlain => Shader == Plain;

    internal void Draw(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint) =>
        context.DrawTriangles(mesh, texture, tint);

    protected override void Release()
    {
    }
}
