/*
 * Hands the spinner data of its style to a nested image styler, which applies it at once.
 */
namespace Zephra.UI;

public sealed class SpinnerStyler : BaseStyler<SpinnerStyleData>
{
    [Authored]
    private ImageStyler? Spinner { get; set; }

    protected override void ApplyStyleData(SpinnerStyleData data)
    {
        if (Spinner.IsAlive())
            Spinner.StyleData = data.GetSpinnerStyleData();
    }
}
