namespace Engine.Text;

/// <summary>A length made of a part that grows with the font size and a fixed part.</summary>
internal readonly record struct TextLength(float Ems, float Units)
{
    public float At(float size) => Ems * size + Units;
}

/// <summary>The style that tags give to a character.</summary>
internal readonly record struct CharacterStyle
{
    public FontStyle Style { get; init; }

    /// <summary>The size relative to that of the whole text.</summary>
    public TextLength Size { get; init; }

    /// <summary>The colour from a tag; null for the text's own colour.</summary>
    public Color? Color { get; init; }

    public float Alpha { get; init; }

    /// <summary>The fixed width of every character; null if each takes its natural width.</summary>
    public TextLength? Pitch { get; init; }

    public TextLength Spacing { get; init; }

    public string? Material { get; init; }

    public Color? UnderlineColor { get; init; }

    public Color? StrikeColor { get; init; }

    public Color HighlightColor { get; init; }

    public bool Has(FontStyle flag) => (Style & flag) != 0;
}
