/*
 * Shows one year of the list as a toggle, with its text either localized or taken as it is. A
 * choice marks the model as selected, which raises its ModelUpdated event.
 */
namespace Zephra.Account;

public sealed class AgeRenderer : BirthdayRenderer<AgeModel>
{
    public override string GetResourceId() => "age_renderer";

    public override void RenderModel()
    {
        if (Model is not AgeModel year)
            return;

        SetValue(year.Selected);
        if (year.IsLocalizationKey)
            Toggle?.Label.SetLocalizeKey(year.Value);
        else
            Toggle?.Label.SetText(year.Value);
    }

    protected override void Mark(AgeModel model) => model.Selected = true;
}
