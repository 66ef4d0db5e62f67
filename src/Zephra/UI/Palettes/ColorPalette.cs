using Newtonsoft.Json;

namespace Zephra.UI;

/// <summary>A grid of colours that shops and colour pickers offer.</summary>
public sealed class ColorPalette : ConfigAsset
{
    /// <summary>The colour of the palette's tab in a picker.</summary>
    public Color TabColor { get; set; }

    public string TabIconResource { get; set; } = "";

    /// <summary>A GUID; a palette without one gets a new one when it is loaded.</summary>
    public string Id { get; set; } = "";

    public string Label { get; set; } = "";

    [JsonProperty("colorColumns")]
    public int ColumnCount { get; set; }

    [JsonProperty("colorRows")]
    public int RowCount { get; set; }

    [Authored]
    [JsonProperty("serializedColors")]
    private Color[]? Colors { get; set; }

    /// <summary>All colours, row by row.</summary>
    public IReadOnlyList<Color> GetColorsReadonly() => Colors ??= new Color[ColumnCount * RowCount];

    public ColorObject[] GetColorObjectsArray() => [.. GetColorsReadonly().Select(color => new ColorObject(color))];

    public void GenerateNewId() => Id = Guid.NewGuid().ToString();

    protected override void OnLoaded()
    {
        if (Id.Length > 0)
            return;

        GenerateNewId();
        Label = Name;
    }

    /// <summary>A colour as an object, so that equal colours of a palette can be told apart.</summary>
    public sealed class ColorObject(Color color)
    {
        public Color GetColor() => color;

        public static implicit operator Color(ColorObject color) => color.GetColor();

        public static implicit operator ColorObject(Color color) => new(color);
    }
}
