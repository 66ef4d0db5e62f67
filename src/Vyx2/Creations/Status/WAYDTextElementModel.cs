namespace Vyx2.Creations;

/// <summary>What a player says that he is doing.</summary>
public sealed class WAYDTextElementModel() : UGCElementModel(UGCElementType.WAYDText), ITextContainingElementModel
{
    public string? Text;

    public string?[] GetTexts() => [Text];

    public void SetTexts(string?[] texts) => Text = texts[0];
}
