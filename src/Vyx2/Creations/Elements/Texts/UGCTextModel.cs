namespace Vyx2.Creations;

/// <summary>A text and its style. The indices refer to the tables of the text element; -1 means that nothing is chosen.</summary>
public sealed class UGCTextModel : ColorableUGCElementModel, ITextContainingElementModel
{
    public string? Text;
    public float Width;
    public int AlignmentIndex;
    public int FontIndex = -1;
    public int MaterialIndex;
    public int MaterialOutlineColorIndex = -1;
    public int MaterialUnderlayColorIndex = -1;
    public int BackgroundIndex;
    public int BackgroundColorIndex = -1;

    public UGCTextModel()
        : base(UGCElementType.Text) => Colors = Array.Empty<Color>();

    public string?[] GetTexts() => [Text];

    public void SetTexts(string?[] texts) => Text = texts[0];
}
