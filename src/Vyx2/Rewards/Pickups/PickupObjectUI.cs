using Engine.Tweens;
using Engine.UI;
using Zephra.Assets;

namespace Vyx2.Rewards;

/// <summary>A pickup that is a button. A click that comes too late only shakes it.</summary>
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

    /// <summary>Shown while a click brings a reward.</summary>
    [Authored]
    private SceneObject? Glow { get; set; }

    public void SetInteractive(bool value)
    {
        Button.IsInteractable = value;
        Glow?.SetActive(value);
    }

    void IClickHandler.OnPointerClick(PointerEvent e)
    {
        // The button's own handler runs before this one. It has set isPaying if the click came in time, and may have disabled the button.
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
