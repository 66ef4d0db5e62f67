/*
 * Activates itself and writes the goal's amount of currency into a text among its children,
 * inactive ones included. The goal must have a currency reward.
 */
using System.Globalization;
using Engine.Text;
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class GlintCoinRewardRenderer : RewardRenderer
{
    public override void RenderModel(GoalViewModel model)
    {
        SceneObject.SetActive(true);
        this.GetInChildren<TextGraphic>(includeInactive: true)!.Text = model.CurrencyReward!.Amount.ToString(CultureInfo.InvariantCulture);
    }
}
