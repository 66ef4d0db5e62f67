namespace Engine.Text;

/// <summary>All settings for the look of a text, except for its words and its box. Spacings are in hundredths of an em.</summary>
public readonly record struct TextFormat()
{
    /// <summary>The font; null uses the program's default font.</summary>
    public Font? Font { get; init; }

    public float Size { get; init; } = 36f;

    /// <summary>Whether the text takes the largest size between <see cref="MinSize"/> and <see cref="MaxSize"/> that fits its box.</summary>
    public bool AutoSize { get; init; }

    public float MinSize { get; init; } = 10f;

    public float MaxSize { get; init; } = 72f;

    public FontStyle Style { get; init; }

    public TextAlignment Alignment { get; init; } = TextAlignment.TopLeft;

    public bool IsRich { get; init; } = true;

    public TextWrapping Wrapping { get; init; } = TextWrapping.On;

    public TextOverflow Overflow { get; init; }

    public float CharacterSpacing { get; init; }

    public float WordSpacing { get; init; }

    public float LineSpacing { get; init; }

    public float ParagraphSpacing { get; init; }

    /// <summary>Colours that are multiplied with the colour of the text. Parts with a colour from a tag get no gradient.</summary>
    public TextGradient? Gradient { get; init; }

    internal bool Clips => Overflow is not (TextOverflow.Overflow or TextOverflow.Ellipsis or TextOverflow.Truncate);
}
