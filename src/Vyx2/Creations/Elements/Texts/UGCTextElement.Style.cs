/*
 * Applies alignment, font, effect, background and colours to a text, and keeps the model in step.
 * The Apply methods write the chosen index to the model and change the display. The Set methods
 * call them and raise Updated; those for font and background also rebuild the list of colours,
 * since a style decides which colours exist. The model's slots say where in that list each colour
 * stands, so list and slots must change together.
 */
using System.Numerics;
using Engine.Text;
using Engine.UI;

namespace Vyx2.Creations;

/// <remarks>The model lists the colours of letters, outline, shadow and background, in this order. A style leaves out those that it does not
/// use.</remarks>
public sealed partial class UGCTextElement
{
    private const string OutlineColor = "_OutlineColor";
    private const string UnderlayColor = "_UnderlayColor";
    /// <summary>
    /// Stands for a colour that the style does not use. Replace skips it, and SetColors then leaves
    /// the material's property alone.
    /// </summary>
    private const int NoSlot = -1;

    /// <summary>
    /// The model stores a position in this table, so another order would realign existing texts.
    /// </summary>
    private static readonly TextAlignment[] AlignmentOrder = [TextAlignment.MiddleLeft, TextAlignment.MiddleCenter, TextAlignment.MiddleRight];

    /// <summary>
    /// Taken from the display in OnAwake, before any font is applied. Fonts multiply this size and
    /// not the current one: with 40 and a multiplier of 1.5 the text stays at 60 however often the
    /// font is applied.
    /// </summary>
    private float fontSizeOriginal;
    /// <summary>
    /// The font at the last call of SetFontAndMaterialIndex. It is kept apart because
    /// ApplyFontAndMaterialIndex overwrites the model's index before the two can be compared.
    /// </summary>
    private int currentFontIndex;

    public Image Image { get; set; } = null!;

    public Color DefaultColor { get; set; } = Color.Black;

    public Color DefaultOutlineColor { get; set; } = Color.Grey;

    public Color DefaultUnderlayColor { get; set; } = Color.Black.WithAlpha(0.5f);

    public int DefaultFontIndex { get; set; }

    public FontMaterialSet[] FontMaterialSets { get; set; } = [];

    /// <summary>The effects for all fonts that have none of their own.</summary>
    public MaterialSetting[] Materials { get; set; } = [];

    /// <summary>
    /// Needs at least one entry, because Choose divides by the table's length. An entry without an
    /// image means no background.
    /// </summary>
    public BackgroundSetting[] BackgroundsSettings { get; set; } = [];

    /// <summary>
    /// Has as many colours as the current list; defaults for slots that the style lacks are
    /// dropped.
    /// </summary>
    public override IReadOnlyList<Color> DefaultColors => Replace(
        (0, DefaultColor), (TextModel.MaterialOutlineColorIndex, DefaultOutlineColor), (TextModel.MaterialUnderlayColorIndex, DefaultUnderlayColor),
        (TextModel.BackgroundColorIndex, Color.White));

    public int GetAlignmentIndex() => TextModel.AlignmentIndex;

    public int GetBackgroundIndex() => TextModel.BackgroundIndex;

    public int GetFontIndex() => TextModel.FontIndex;

    public int GetMaterialIndex() => TextModel.MaterialIndex;

    public void SetAlignmentIndex(int index)
    {
        ApplyAlignmentIndex(index);
        Updated?.Invoke(this);
    }

    public void SetBackgroundIndex(int index)
    {
        // Comes first, because the rebuilding reads the new index from the model.
        ApplyBackgroundIndex(index);
        RebuildColorArray(fontChanged: false);
        Updated?.Invoke(this);
    }

    public void SetFontAndMaterialIndex(int fontIndex, int materialIndex)
    {
        ApplyFontAndMaterialIndex(fontIndex, materialIndex);
        var fontChanged = currentFontIndex != TextModel.FontIndex;
        currentFontIndex = TextModel.FontIndex;
        RebuildColorArray(fontChanged);
        Updated?.Invoke(this);
    }

    public void ApplyAlignmentIndex(int index) =>
        Box.Display.Alignment = Box.Placeholder.Alignment = Choose(AlignmentOrder, index, out TextModel.AlignmentIndex);

    public void ApplyBackgroundIndex(int index)
    {
        // Choose wraps the index and stores the result: of three backgrounds, 3 gives the first
        // and -1 the last.
        var background = Choose(BackgroundsSettings, index, out TextModel.BackgroundIndex);
        Image.Sprite = background.Image;
        Image.Enabled = background.Image is not null;
        Box.InputField.RectTransform.OffsetMin = new Vector2(background.Left, background.Bottom);
        // Negative, because this offset moves the top right corner inwards. FitHeight adds both
        // margins to the text's height: 6 below and 4 above make the box 10 higher.
        Box.InputField.RectTransform.OffsetMax = -new Vector2(background.Right, background.Top);
        Box.FitHeight();
    }

    public void ApplyFontAndMaterialIndex(int fontIndex, int materialIndex)
    {
        var set = Choose(FontMaterialSets, fontIndex, out TextModel.FontIndex);
        // Counts within the font's own effects or the shared ones, so the same index can mean
        // another effect after a change of font.
        var material = Choose(MaterialsOf(set), materialIndex, out TextModel.MaterialIndex).Material;
        // The placeholder is styled too, because FitHeight measures it while the text is empty.
        foreach (var text in (TextGraphic[])[Box.Display, Box.Placeholder])
        {
            text.Font = set.Font;
            text.Material = material;
            text.LineSpacing = set.LineSpacing;
            text.Size = fontSizeOriginal * set.SizeMultiplier;
        }

        // The new material does not have the player's colours yet.
        UpdateColors();
        Box.FitHeight();
    }

    /// <summary>
    /// The background comes first here but last in the list of colours; the compiler would not
    /// notice swapped arguments.
    /// </summary>
    public void SetColorIndeces(int background, int outline, int underlay)
    {
        TextModel.BackgroundColorIndex = background;
        TextModel.MaterialOutlineColorIndex = outline;
        TextModel.MaterialUnderlayColorIndex = underlay;
    }

    public override void SetColors(IReadOnlyList<Color>? colors)
    {
        var text = TextModel;
        text.Colors = colors;
        Box.Display.Color = ColorAt(colors, 0, DefaultColor);
        Image.Color = ColorAt(colors, text.BackgroundColorIndex, Color.White);
        if (text.MaterialOutlineColorIndex != NoSlot)
            Box.Display.OwnMaterial.SetColor(OutlineColor, ColorAt(colors, text.MaterialOutlineColorIndex, DefaultOutlineColor));
        if (text.MaterialUnderlayColorIndex != NoSlot)
            Box.Display.OwnMaterial.SetColor(UnderlayColor, ColorAt(colors, text.MaterialUnderlayColorIndex, DefaultUnderlayColor));
    }

    public void UpdateColors() => SetColors(TextModel.Colors);

    public void ResetBackgroundColor() => SetColors(Replace((TextModel.BackgroundColorIndex, Color.White)));

    public void ResetMaterialColors() =>
        SetColors(Replace((0, DefaultColor), (TextModel.MaterialOutlineColorIndex, DefaultOutlineColor), (TextModel.MaterialUnderlayColorIndex, DefaultUnderlayColor)));

    /// <summary>Returns a table's entry for any index, because "next" buttons just count on and documents may contain any number.</summary>
    private static T Choose<T>(T[] table, int index, out int chosen) => table[chosen = (index % table.Length + table.Length) % table.Length];

    private MaterialSetting[] MaterialsOf(FontMaterialSet font) => font.Materials is [] ? Materials : font.Materials;

    /// <summary>The text's colours with some changed, as far as its style has them.</summary>
    private Color[] Replace(params ReadOnlySpan<(int Slot, Color Color)> changes)
    {
        // A copy, so the model's list stays as it is until SetColors stores the new one. Without a
        // list the copy is empty and every change is dropped.
        Color[] colors = [.. TextModel.Colors ?? []];
        foreach (var (slot, color) in changes)
        {
            if (slot >= 0 && slot < colors.Length)
                colors[slot] = color;
        }

        return colors;
    }

    /// <summary>Adapts the list of colours to the current style. Colours that the former style also had are kept.</summary>
    private void RebuildColorArray(bool fontChanged)
    {
        var text = TextModel;
        // Indexed without wrapping, so ApplyFontAndMaterialIndex must have stored valid indices
        // before.
        var material = MaterialsOf(FontMaterialSets[text.FontIndex])[text.MaterialIndex];
        List<Color> colors = [ColorAt(text.Colors, 0, DefaultColor)];
        // The order of these calls sets the order of the list, and the former slots are still in
        // the model. If [black, red, grey, blue] loses its outline, the shadow moves to slot 1 and
        // the background to 2, giving [black, grey, blue].
        var outline = Slot(material.UseOutlineColor, text.MaterialOutlineColorIndex, DefaultOutlineColor);
        var underlay = Slot(material.UseUnderlayColor, text.MaterialUnderlayColorIndex, DefaultUnderlayColor);
        // Wrapped here, because OnModelUpdated sets the font before the background, when the index
        // may still be any number from the document.
        var background = Slot(Choose(BackgroundsSettings, text.BackgroundIndex, out _).Image is not null, text.BackgroundColorIndex, Color.White);

        var hasSameSlots = (background, outline, underlay) == (text.BackgroundColorIndex, text.MaterialOutlineColorIndex, text.MaterialUnderlayColorIndex);
        if (hasSameSlots && colors.Count == text.Colors?.Count && !fontChanged)
            return;

        // Stored before the colours are updated, because SetColors finds each colour through the
        // model's slots.
        SetColorIndeces(background, outline, underlay);
        UpdateColors(colors);

        int Slot(bool isUsed, int formerSlot, Color otherwise)
        {
            if (!isUsed)
                return NoSlot;

            colors.Add(ColorAt(text.Colors, formerSlot, otherwise));
            return colors.Count - 1;
        }
    }
}
