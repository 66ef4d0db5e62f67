namespace Engine.UI;

/// <summary>Makes sure that at most one of its toggles is on.</summary>
public class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    /// <summary>Whether all toggles may be off, so that the one that is on can be switched off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Active => toggles.Find(static toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        if (toggles.Contains(toggle))
            return;

        toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOffOthers(toggle, notify: true);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal bool MustStayOn(Toggle toggle) =>
        IsActiveAndEnabled && !AllowsNone && !toggles.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOffOthers(Toggle chosen, bool notify)
    {
        foreach (var toggle in toggles.ToArray())
        {
            if (toggle == chosen || !toggle.IsOn)
                continue;

            if (notify)
                toggle.IsOn = false;
            else
                toggle.SetSilently(false);
        }
    }

    /// <summary>Switches the first toggle on, if one must be on and none is.</summary>
    protected override void OnStarted()
    {
        if (!AllowsNone && Active is null && toggles.Count > 0)
            toggles[0].IsOn = true;
    }
}
