namespace Vyx2.Creations;

/// <summary>An element whose texts are also stored beside the document.</summary>
public interface ITextContainingElementModel
{
    string?[] GetTexts();

    void SetTexts(string?[] texts);
}
