namespace Vyx2.Creations;

/// <summary>An element whose texts are also stored beside the document, where they can be moderated.</summary>
public interface ITextContainingElementModel
{
    string?[] GetTexts();

    void SetTexts(string?[] texts);
}
