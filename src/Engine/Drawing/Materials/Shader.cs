namespace Engine.Drawing;

/// <summary>A named way of drawing, with the names of the values that it reads from a material.</summary>
public sealed class Shader(string name, PaintFunction paint, params string[] properties)
{
    public string Name { get; } = name;

    internal PaintFunction Paint { get; } = paint;

    internal bool Reads(string property) => Array.IndexOf(properties, property) >= 0;
}
