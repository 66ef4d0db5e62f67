/*
 * Writes the goal's XP reward into a text among its children, or an empty text if there is none.
 */
using Engine.Text;
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class FameRewardRenderer : RewardRenderer
{
    public override void RenderModel(GoalViewModel model) => this.GetInChildren<TextGraphic>(includeInactive: true)!.Text = model.XpReward ?? "";
}
