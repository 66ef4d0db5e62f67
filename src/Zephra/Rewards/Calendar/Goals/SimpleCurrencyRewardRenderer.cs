/*
 * Writes the currency amount as culture-independent text and reports completion at once, since
 * nothing has to load.
 */
using System.Globalization;
using Engine.Text;

namespace Zephra.Rewards;

public sealed class SimpleCurrencyRewardRenderer : RewardRenderer
{
    public override void RenderModel(GoalViewModel model)
    {
        this.Get<TextGraphic>()!.Text = model.CurrencyReward!.Amount.ToString(CultureInfo.InvariantCulture);
        RenderingDone?.Invoke();
    }
}
