namespace Vyx2.Creations;

/// <summary>The document of a creation: a page, a movie's scene, a home, a look or a status.</summary>
public class UGCModel : SerializableModel
{
    public string? Id;
    public List<UGCElementModel>? Elements;

    /// <summary>Used by version 1 instead of <see cref="ElementTexts"/>.</summary>
    public Dictionary<int, int[]?>? ElementToTextMap;

    public Bounds Bounds;

    /// <summary>For each element, the indexes of its texts in the stored record's list of texts, which moderators may change.</summary>
    public int[]?[]? ElementTexts;

    /// <summary>Refuses a list with a null in it, or with repeated elements, which would let a few bytes create a huge number of objects.</summary>
    internal static List<UGCElementModel>? EachOnce(List<UGCElementModel>? elements) =>
        elements is null || elements.OfType<UGCElementModel>().Distinct().Count() == elements.Count
            ? elements
            : throw new InvalidDataException("The list of elements has a gap, or holds one of them twice.");

    public override int GetLatestVersion() => 2;

    public override void ManageVersioning(int version)
    {
        if (version != 1 || ElementToTextMap is null)
            return;

        ElementTexts = new int[Elements?.Count ?? 0][];
        foreach (var (element, places) in ElementToTextMap)
        {
            if (element >= 0 && element < ElementTexts.Length)
                ElementTexts[element] = places;
        }

        ElementToTextMap = null;
    }

    /// <summary>Collects all texts and stores their indexes in <see cref="ElementTexts"/>. Call it before the document is written.</summary>
    public virtual string?[] CollectTexts()
    {
        var texts = new List<string?>();
        ElementTexts = new int[Elements?.Count ?? 0][];
        for (var i = 0; i < ElementTexts.Length; i++)
        {
            if (Elements![i] is not ITextContainingElementModel element)
                continue;

            var own = element.GetTexts();
            ElementTexts[i] = [.. Enumerable.Range(texts.Count, own.Length)];
            texts.AddRange(own);
        }

        return [.. texts];
    }

    /// <summary>Gives the elements the texts of the stored record. Only those were checked, so an element without an index gets no text.</summary>
    public virtual void PutTextsBack(string?[] texts)
    {
        for (var i = 0; i < Elements?.Count; i++)
        {
            if (Elements[i] is ITextContainingElementModel element)
                element.SetTexts([.. (ElementTexts?.ElementAtOrDefault(i) ?? []).Select(texts.ElementAtOrDefault).DefaultIfEmpty()]);
        }
    }
}
