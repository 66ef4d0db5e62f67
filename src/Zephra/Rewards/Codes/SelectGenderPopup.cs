using Engine.UI;

namespace Zephra.Rewards;

/// <summary>Asks whether the things that a code brings are for a boy or for a girl.</summary>
public sealed class SelectGenderPopup : UI.View
{
    public const string BoyGender = "boy";
    public const string GirlGender = "girl";

    /// <summary>The player has chosen; null where he has only claimed.</summary>
    public event Action<string?>? GenderSelected;

    [Authored]
    private Toggle BoyToggle { get; set; } = null!;

    [Authored]
    private Toggle GirlToggle { get; set; } = null!;

    [Authored]
    private Button ClaimButton { get; set; } = null!;

    private string? SelectedGender => BoyToggle.IsOn ? BoyGender : GirlToggle.IsOn ? GirlGender : null;

    /// <param name="gender">In any letter case; without one nothing is chosen yet.</param>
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
