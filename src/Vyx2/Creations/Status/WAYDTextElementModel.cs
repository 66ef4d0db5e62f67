namespace Vyx2.Creations;

/// <summary>The text in which a player says what he is doing.</summary>
public sealed class WAYDTextElementModel() : UGCElementModel(UGCElementType.WAYDText), ITextContainingElementModel
{
    public string? Text;

    public string?[] GetTexts() => [Text];

    public void SetTexts(string?[] texts) => Text = texts[0];
}
