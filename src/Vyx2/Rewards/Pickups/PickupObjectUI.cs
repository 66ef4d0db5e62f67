using Engine.Tweens;
using Engine.UI;
using Zephra.Assets;

namespace Vyx2.Rewards;

/// <summary>A pickup that is a button. A click that comes too late only rattles it.</summary>
public sealed class PickupObjectUI : Component, IClickHandler
{
    private const float RattleSeconds = 0.4f;
    private const float RattleStrength = 7f;
    private const int RattleSpeed = 24;

    private bool isPaying;

    public event Action<PickupObjectUI>? OnButtonClickedAction;

    [Authored]
    private Button Button { get; set; } = null!;

    [Authored]
    private Transform Picture { get; set; } = null!;

    /// <summary>Seen while a click pays.</summary>
    [Authored]
    private SceneObject? Glow { get; set; }

    public void SetInteractive(bool value)
    {
        Button.IsInteractable = value;
        Glow?.SetActive(value);
    }

    void IClickHandler.OnPointerClick(PointerEvent e)
    {
        // The button has heard of the click before, and may be off by now.
        if (!isPaying)
            Rattle();
        isPaying = false;
    }

    protected override void OnCreated() => Button.Clicked.Add(() =>
    {
        isPaying = true;
        OnButtonClickedAction?.Invoke(this);
    });

    private void Rattle()
    {
        if (App.Tweens.IsTweening(Picture))
            return;

        Picture.ShakePosition(RattleSeconds, RattleStrength, RattleSpeed);
        Managers.AudioManager.PlaySound("crab_clack", SceneObject, new AudioConfig(AudioPlayMode.NoLoop, MixerGroupType.DefaultSound, 1f));
    }
}
