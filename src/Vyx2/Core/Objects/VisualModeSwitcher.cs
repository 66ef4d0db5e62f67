namespace Vyx2.Core;

/// <summary>Shows one visual mode of a screen and hides the others.</summary>
public sealed class VisualModeSwitcher : Component
{
    public VisualMode[] Modes { get; set; } = [];

    /// <summary>Shows a mode. Objects that also belong to other modes stay visible.</summary>
    public void SwitchToMode(VisualMode mode)
    {
        foreach (var other in Modes)
        {
            if (other != mode)
                other.SetActive(false);
        }

        mode.SetActive(true);
    }

    protected override void OnCreated()
    {
        foreach (var mode in Modes)
            mode.Switched += SwitchToMode;
    }

    protected override void OnRemoved()
    {
        foreach (var mode in Modes)
            mode.Switched -= SwitchToMode;
    }
}
