namespace Engine.Text;

/// <summary>How a text is set, its words and its box apart. Spacings are in hundredths of an em.</summary>
public readonly record struct TextFormat()
{
    /// <summary>None stands for the shipped default.</summary>
    public Font? Font { get; init; }

    public float Size { get; init; } = 36f;

    /// <summary>Takes the largest size between the two limits that fits the box.</summary>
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

    /// <summary>Multiplied with the text's colour; what tags colour stays without it.</summary>
    public TextGradient? Gradient { get; init; }

    internal bool Clips => Overflow is not (TextOverflow.Overflow or TextOverflow.Ellipsis or TextOverflow.Truncate);
}
