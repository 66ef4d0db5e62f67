namespace Zephra.UI;

/// <summary>An element that takes its look from a style and updates itself when the style changes.</summary>
public abstract class UIBaseStyleable<T> : UIBase
    where T : Style
{
    public const string StyleKey = "style";
    public const string StyledByCodeKey = "styled-by-code";
    public const string IsInteractableKey = "is-interactable";

    private bool hasLook;

    /// <summary>Raised when all pictures of the element are loaded, if <see cref="WaitForFullyLoaded"/> was called.</summary>
    public event Action? LoadedEvent;

    public T? Style { get; private set; }

    public bool StyledByCode { get; set; }

    public virtual bool IsInteractable { get; set; } = true;

    public abstract bool IsFullyLoaded();

    public abstract void WaitForFullyLoaded();

    /// <summary>Resets the element to its look without a style.</summary>
    public abstract void CleanStyle();

    public abstract void SetStyleProperties(Style? style);

    /// <summary>Sets and applies a style. Null, or a style for another kind of element, removes the present one.</summary>
    public void SetStyle(Style? value)
    {
        Style.OrNull()?.UnregisterToChange(OnStyleChanged);
        Style = value as T;
        hasLook = true;
        if (Style is null)
        {
            CleanStyle();
            return;
        }

        Style.RegisterToChange(OnStyleChanged);
        SetStyleProperties(Style);
    }

    /// <summary>Lets a part of the element report when its pictures are loaded.</summary>
    protected void WaitFor<TStyle>(UIBaseStyleable<TStyle> part)
        where TStyle : Style
    {
        part.WaitForFullyLoaded();
        part.LoadedEvent -= RaiseIfFullyLoaded;
        part.LoadedEvent += RaiseIfFullyLoaded;
    }

    /// <summary>Raises <see cref="LoadedEvent"/> if nothing is left to load. Runs whenever a part of the element has loaded.</summary>
    protected void RaiseIfFullyLoaded()
    {
        if (IsFullyLoaded())
            Receivers.Tell(LoadedEvent, receiver => receiver());
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        StyledByCode = data.BoolOr(StyledByCodeKey, StyledByCode);

        // A partial layout that does not mention the style leaves it unchanged.
        if (data.ContainsKey(StyleKey) || !hasLook)
            SetStyle(Managers.StyleManager.GetStyle(data.GetString(StyleKey), this));

        IsInteractable = data.BoolOr(IsInteractableKey, IsInteractable);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        data.Add(StyleKey, Style?.Id ?? "");
        data.Add(StyledByCodeKey, StyledByCode);
        data.AddIfValid(IsInteractableKey, IsInteractable, ifNot: true);
    }

    /// <summary>Runs even for an element that was never active.</summary>
    protected override void Release()
    {
        Style.OrNull()?.UnregisterToChange(OnStyleChanged);
        base.Release();
        Style = null;
    }

    private void OnStyleChanged(StyleData? data) => SetStyleProperties(Style);
}
