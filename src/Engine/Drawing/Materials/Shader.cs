namespace Engine.Drawing;

/// <summary>A named way of painting and the values it reads from its materials.</summary>
public sealed class Shader(string name, PaintFunction paint, params string[] properties)
{
    public string Name { get; } = name;

    internal PaintFunction Paint { get; } = paint;

    internal bool Reads(string property) => Array.IndexOf(properties, property) >= 0;
}
