namespace Engine.Text;

/// <summary>A length that may grow with the size of the text.</summary>
internal readonly record struct TextLength(float Ems, float Units)
{
    public float At(float size) => Ems * size + Units;
}

/// <summary>What tags say about a character.</summary>
internal readonly record struct CharacterStyle
{
    public FontStyle Style { get; init; }

    /// <summary>Measured in the size of the whole text.</summary>
    public TextLength Size { get; init; }

    /// <summary>None where the text's own colour counts.</summary>
    public Color? Color { get; init; }

    public float Alpha { get; init; }

    /// <summary>The room of every character, where it is fixed.</summary>
    public TextLength? Pitch { get; init; }

    public TextLength Spacing { get; init; }

    public string? Material { get; init; }

    public Color? UnderlineColor { get; init; }

    public Color? StrikeColor { get; init; }

    public Color HighlightColor { get; init; }

    public bool Has(FontStyle flag) => (Style & flag) != 0;
}
