/*
 * Holds the text, width and target of a link, whose form is fixed by the type given to the
 * constructor.
 */
namespace Vyx2.Creations;

/// <summary>The stored data of a link to another creation.</summary>
public sealed class WidgetElementModel : ColorableUGCElementModel, ITextContainingElementModel
{
    public string? Text = "";
    public float Width;
    public string? LinkedUgcId;
    public string? LinkedSnapshot;

    public WidgetElementModel(UGCElementType type)
        : base(type) => Colors = Array.Empty<Color>();

    public string? GetUGCId() => LinkedUgcId;

    public void SetUGCId(string? id) => LinkedUgcId = id;

    public void SetUGC(string? id, string? snapshot) => (LinkedUgcId, LinkedSnapshot) = (id, snapshot);

    public string?[] GetTexts() => [Text];

    /// <summary>
    /// Needs at least one entry and ignores further ones; GetTexts returns exactly one.
    /// </summary>
    public void SetTexts(string?[] texts) => Text = texts[0];
}
