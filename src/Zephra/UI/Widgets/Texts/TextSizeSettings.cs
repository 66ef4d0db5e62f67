using Engine.Text;

namespace Zephra.UI;

/// <summary>The size of a text and its alignment in its box. Layout files set them for each element, apart from the style.</summary>
public sealed class TextSizeSettings
{
    public event Action<TextSizeSettings>? Changed;

    /// <summary>Ignored if <see cref="BestFit"/> is set.</summary>
    public float FontSize { get; private set; } = 22f;

    /// <summary>Whether the text takes the largest size that fits its box, from <see cref="MinSize"/> to <see cref="MaxSize"/>.</summary>
    public bool BestFit { get; private set; } = true;

    public float MinSize { get; private set; } = 10f;

    public float MaxSize { get; private set; } = 70f;

    public TextOverflow HorizontalOverflow { get; private set; }

    public bool EnableWrapping { get; private set; } = true;

    public TextAlignment Alignment { get; private set; } = TextAlignment.Midline | TextAlignment.Center;

    public float LineSpacing { get; private set; } = 6f;

    public void Setup(TextSizeSettings other)
    {
        FontSize = other.FontSize;
        BestFit = other.BestFit;
        MinSize = other.MinSize;
        MaxSize = other.MaxSize;
        (HorizontalOverflow, EnableWrapping) = (other.HorizontalOverflow, other.EnableWrapping);
        (Alignment, LineSpacing) = (other.Alignment, other.LineSpacing);
        RaiseChanged();
    }

    /// <summary>Reads the settings from a layout. Sizes must be whole numbers; others are ignored.</summary>
    public void FromData(Dictionary<string, object?> data)
    {
        FontSize = ReadInt("inline-font-size") ?? FontSize;
        MinSize = ReadInt("inline-min-size") ?? MinSize;
        MaxSize = ReadInt("inline-max-size") ?? MaxSize;
        Alignment = (TextAlignment?)ReadInt("inline-alignment") ?? Alignment;
        HorizontalOverflow = (TextOverflow?)ReadInt("inline-overflow") ?? HorizontalOverflow;
        LineSpacing = data.FloatOr("inline-line-spacing", LineSpacing);
        BestFit = data.BoolOr("inline-best-fit", BestFit);
        EnableWrapping = data.BoolOr("inline-wrapping", EnableWrapping);
        RaiseChanged();

        int? ReadInt(string key) => data.TryGetInt(key, out var number) ? number : null;
    }

    public void ToData(Dictionary<string, object?> data)
    {
        data.Add("inline-font-size", FontSize);
        data.Add("inline-best-fit", BestFit);
        data.Add("inline-min-size", MinSize);
        data.Add("inline-max-size", MaxSize);
        data.Add("inline-alignment", (int)Alignment);
        data.Add("inline-overflow", (int)HorizontalOverflow);
        data.Add("inline-wrapping", EnableWrapping);
        data.Add("inline-line-spacing", LineSpacing);
    }

    private void RaiseChanged() => Receivers.Tell(Changed, receiver => receiver(this));
}
