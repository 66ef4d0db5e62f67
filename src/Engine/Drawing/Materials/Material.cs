using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The name of a shader with the values that it uses.</summary>
public sealed class Material : EngineObject
{
    public const string Plain = "default";

    private readonly Dictionary<string, float> floats = [];
    private readonly Dictionary<string, Color> colors = [];
    private readonly Dictionary<string, TextureValue> textures = [];
    private readonly HashSet<string> keywords = [];
    private Shader shader;
    private SKColorFilter? filter;
    private int filterVersion;

    public Material(string shader = Plain) => this.shader = Shaders.Find(Shader = shader);

    public Material(Material original)
        : this(original.Shader)
    {
        Name = original.Name;
        Copy(original.floats, floats);
        Copy(original.colors, colors);
        Copy(original.textures, textures);
        keywords.UnionWith(original.keywords);
    }

    /// <summary>The name of the shader. If it is unknown, the default shader is used. Changing it keeps all values.</summary>
    public string Shader
    {
        get;
        set
        {
            if (value == field)
                return;

            field = value;
            shader = Shaders.Find(value);
            MarkChanged();
        }
    }

    /// <summary>Increases with every change.</summary>
    internal int Version { get; private set; }

    /// <summary>Whether the shader reads a value with this name, or one was set.</summary>
    public bool Has(string property) =>
        shader.Reads(property) || floats.ContainsKey(property) || colors.ContainsKey(property) || textures.ContainsKey(property);

    public float GetFloat(string property, float otherwise = 0f) => floats.GetValueOrDefault(property, otherwise);

    public void SetFloat(string property, float value) => Set(floats, property, value);

    public Color GetColor(string property) => GetColor(property, Color.White);

    public Color GetColor(string property, Color otherwise) => colors.GetValueOrDefault(property, otherwise);

    public void SetColor(string property, Color value) => Set(colors, property, value);

    public Texture? GetTexture(string property) => ValueOf(property).Texture.OrNull();

    public void SetTexture(string property, Texture? value) => Set(textures, property, ValueOf(property) with { Texture = value });

    /// <summary>The point at which the texture begins, in fractions of its size from the lower-left corner.</summary>
    public Vector2 GetTextureOffset(string property) => ValueOf(property).Offset;

    public void SetTextureOffset(string property, Vector2 value) => Set(textures, property, ValueOf(property) with { Offset = value });

    /// <summary>How often the texture repeats within texture coordinates from 0 to 1.</summary>
    public Vector2 GetTextureScale(string property) => ValueOf(property).Scale;

    public void SetTextureScale(string property, Vector2 value) => Set(textures, property, ValueOf(property) with { Scale = value });

    public bool HasKeyword(string keyword) => keywords.Contains(keyword);

    public void SetKeyword(string keyword, bool isOn)
    {
        if (isOn ? keywords.Add(keyword) : keywords.Remove(keyword))
            MarkChanged();
    }

    internal void Draw(DrawContext context, TriangleMesh mesh, Texture? texture, Color tint)
    {
        context.Sign(this);
        shader.Paint(context, mesh, texture ?? GetTexture(Shaders.MainTexture), tint, this);
    }

    /// <summary>Returns a colour filter for the present values. It is created again only if they have changed.</summary>
    internal SKColorFilter KeepFilter(Func<Material, SKColorFilter> create)
    {
        if (filter is not null && filterVersion == Version)
            return filter;

        filter?.Dispose();
        filterVersion = Version;
        return filter = create(this);
    }

    protected override void Release() => filter?.Dispose();

    private static void Copy<T>(Dictionary<string, T> from, Dictionary<string, T> to)
    {
        foreach (var (name, value) in from)
            to[name] = value;
    }

    private TextureValue ValueOf(string property) => textures.GetValueOrDefault(property, TextureValue.None);

    private void Set<T>(Dictionary<string, T> values, string property, T value)
    {
        if (values.TryGetValue(property, out var present) && EqualityComparer<T>.Default.Equals(present, value))
            return;

        values[property] = value;
        MarkChanged();
    }

    private void MarkChanged()
    {
        Version++;
        App.Current?.Stage.MarkChanged();
    }

    private readonly record struct TextureValue(Texture? Texture, Vector2 Offset, Vector2 Scale)
    {
        public static readonly TextureValue None = new(null, Vector2.Zero, Vector2.One);
    }
}
