using Engine.UI;

namespace Vyx2.Shops;

/// <summary>Lets the player choose the gender whose items a package card shows and his order contains.</summary>
public sealed class GenderSelectorHandler : Component
{
    private readonly PaymentsGenderAdapter paymentGender = PaymentsGenderAdapter.Create();

    [Authored]
    private Toggle GirlGenderToggle { get; set; } = null!;

    [Authored]
    private Toggle BoyGenderToggle { get; set; } = null!;

    [Authored]
    private GenderChangeableBehaviour Package { get; set; } = null!;

    protected override void OnCreated()
    {
        GirlGenderToggle.Changed.Add(isOn => Choose(PaymentsGenderAdapter.Girl, isOn));
        BoyGenderToggle.Changed.Add(isOn => Choose(PaymentsGenderAdapter.Boy, isOn));
    }

    /// <summary>Updates the toggles, because the gender may have been changed on another page.</summary>
    protected override void OnEnabled()
    {
        var gender = paymentGender.GetActiveGender();
        var (chosen, other) = gender == PaymentsGenderAdapter.Boy ? (BoyGenderToggle, GirlGenderToggle) : (GirlGenderToggle, BoyGenderToggle);
        chosen.SetSilently(true);
        other.SetSilently(false);
        Package.GenderChanged(gender);
    }

    private void Choose(string gender, bool isOn)
    {
        if (!isOn)
            return;

        paymentGender.SetActiveGender(gender);
        Package.GenderChanged(gender);
    }
}
