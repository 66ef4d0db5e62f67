/*
 * Shows a month's text and selection on its toggle, and marks the month as selected whichever way
 * the toggle changes.
 */
namespace Zephra.Account;

public sealed class MonthRenderer : BirthdayRenderer<MonthModel>
{
    public override string GetResourceId() => "month_renderer";

    public override void RenderModel()
    {
        if (Model is not MonthModel month)
            return;

        SetValue(month.Selected);
        Toggle?.Label.SetText(month.Value);
    }

    protected override void Mark(MonthModel model) => model.Selected = true;
}
