using Engine.UI;

namespace Vyx2.Rewards;

/// <summary>A pickup that is a button.</summary>
public sealed class PickupObjectUI : Component
{
    public event Action<PickupObjectUI>? OnButtonClickedAction;

    [Authored]
    private Button Button { get; set; } = null!;

    /// <summary>Seen while a click pays.</summary>
    [Authored]
    private SceneObject? Glow { get; set; }

    public void SetInteractive(bool value)
    {
        Button.IsInteractable = value;
        Glow?.SetActive(value);
    }

    protected override void OnCreated() => Button.Clicked.Add(() => OnButtonClickedAction?.Invoke(this));
}
