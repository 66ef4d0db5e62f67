namespace Zephra.UI;

/// <summary>
/// Gives the graphics of a template the look of a style: the one that the template names, or what code or another styler
/// hands over. Layout elements do this for themselves.
/// </summary>
public abstract class BaseStyler<TStyleData> : Component, IStyler
    where TStyleData : StyleData, new()
{
    private TStyleData? styleData;

    /// <summary>The label of the style that the template shows from the beginning.</summary>
    [Authored]
    public string StyleId { get; private set; } = "";

    /// <summary>Setting it shows it; without any, the parts keep their last look.</summary>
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
