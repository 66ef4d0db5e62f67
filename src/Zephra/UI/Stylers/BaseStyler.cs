namespace Zephra.UI;

/// <summary>
/// Applies a style to the graphics of a template. The template names the style, or code or another styler sets it. Elements of
/// layout files need no styler.
/// </summary>
public abstract class BaseStyler<TStyleData> : Component, IStyler
    where TStyleData : StyleData, new()
{
    private TStyleData? styleData;

    /// <summary>The label of the style that is applied when the template is created.</summary>
    [Authored]
    public string StyleId { get; private set; } = "";

    /// <summary>Setting a style applies it at once; null keeps the present look.</summary>
    [NotAuthored]
    public TStyleData? StyleData
    {
        get => styleData;
        set
        {
            if (value == styleData)
                return;

            styleData = value;
            if (styleData is not null)
                ApplyStyleData(styleData);
        }
    }

    public void ApplyStyleId() => StyleData = (Managers.StyleManager.GetStyleByLabel(StyleId, this) as DataTypedStyle<TStyleData>)?.Data;

    public void ApplyStyleId(string styleId)
    {
        StyleId = styleId;
        ApplyStyleId();
    }

    protected abstract void ApplyStyleData(TStyleData data);

    protected override void OnCreated()
    {
        if (styleData is null && StyleId.Length > 0)
            ApplyStyleId();
    }
}
