using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Sets whether a part of the screen closes when the player clicks outside it.</summary>
public sealed class ClosingOnClickOutside : ActionUnit
{
    private readonly ValueInput<string> uiId;
    private readonly ValueInput<bool> enabled;

    public ClosingOnClickOutside()
    {
        uiId = AddValueInput("uiId", "");
        enabled = AddValueInput("enabled", true);
    }

    protected override void Run()
    {
        if (ShieldManager.Instance.GetContainerTransform(uiId.Value)?.Get<ClickOutsideViewCloser>() is { } closer)
            closer.Enabled = enabled.Value;
    }
}
