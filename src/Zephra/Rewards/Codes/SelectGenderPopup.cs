using Engine.UI;

namespace Zephra.Rewards;

/// <summary>Asks whether the clothes that a code brings are for a boy or for a girl.</summary>
public sealed class SelectGenderPopup : UI.View
{
    public const string BoyGender = "boy";
    public const string GirlGender = "girl";

    /// <summary>Raised when the player claims the clothes; null if he has chosen no gender.</summary>
    public event Action<string?>? GenderSelected;

    [Authored]
    private Toggle BoyToggle { get; set; } = null!;

    [Authored]
    private Toggle GirlToggle { get; set; } = null!;

    [Authored]
    private Button ClaimButton { get; set; } = null!;

    private string? SelectedGender => BoyToggle.IsOn ? BoyGender : GirlToggle.IsOn ? GirlGender : null;

    /// <param name="gender">The gender to preselect, in any letter case; null preselects none.</param>
    public void SetDefaultGender(string? gender)
    {
        if (BoyGender.Equals(gender, StringComparison.OrdinalIgnoreCase))
            BoyToggle.IsOn = true;
        else if (GirlGender.Equals(gender, StringComparison.OrdinalIgnoreCase))
            GirlToggle.IsOn = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ClaimButton.Clicked.Add(Claim);
    }

    private void Claim()
    {
        GenderSelected?.Invoke(SelectedGender);
        Close();
    }
}
