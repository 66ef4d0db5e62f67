using Engine.UI;

namespace Vyx2.Shops;

/// <summary>Lets the player choose whose things a card shows, and his order brings.</summary>
public sealed class GenderSelectorHandler : Component
{
    private readonly PaymentsGenderAdapter paymentGender = PaymentsGenderAdapter.Create();

    [Authored]
    private Toggle GirlGenderToggle { get; set; } = null!;

    [Authored]
    private Toggle BoyGenderToggle { get; set; } = null!;

    [Authored]
    private GenderChangeableBehaviour Package { get; set; } = null!;

    private Toggle ActiveToggle => paymentGender.GetActiveGender() == PaymentsGenderAdapter.Boy ? BoyGenderToggle : GirlGenderToggle;

    protected override void OnCreated()
    {
        foreach (var (toggle, gender) in new[] { (GirlGenderToggle, PaymentsGenderAdapter.Girl), (BoyGenderToggle, PaymentsGenderAdapter.Boy) })
        {
            toggle.SetSilently(toggle == ActiveToggle);
            toggle.Changed.Add(isOn => Choose(gender, isOn));
        }
    }

    /// <summary>The choice may have changed on another page.</summary>
    protected override void OnEnabled() => EnableToggle(ActiveToggle).Detach("A card shows the things of the other gender");

    private async Task EnableToggle(Toggle toggle)
    {
        await App.Loop.Until(() => toggle.IsActiveAndEnabled, Lifetime);
        toggle.IsOn = true;
    }

    private void Choose(string gender, bool isOn)
    {
        if (!isOn)
            return;

        paymentGender.SetActiveGender(gender);
        Package.GenderChanged(gender);
    }
}
