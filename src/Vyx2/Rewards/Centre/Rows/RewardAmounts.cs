/*
 * Shows the three amounts of one reward, each in its own container, in the number format that the
 * caller passes in.
 */
using Engine.Text;

namespace Vyx2.Rewards;

/// <summary>A row of fame, coins and diamonds. Amounts of 0 are left out.</summary>
public sealed class RewardAmounts : Component
{
    [Authored]
    private SceneObject Fame { get; set; } = null!;

    [Authored]
    private SceneObject Coins { get; set; } = null!;

    [Authored]
    private SceneObject Diamonds { get; set; } = null!;

    public void Show(ClaimedReward reward, Func<int, string> write)
    {
        foreach (var (container, amount) in new[] { (Fame, reward.Fame), (Coins, reward.Coins), (Diamonds, reward.Diamonds) })
        {
            container.SetActive(amount > 0);
            // The container may just have been hidden for an amount of 0, so inactive children are
            // searched too.
            container.GetInChildren<TextGraphic>(includeInactive: true)?.Text = write(amount);
        }

        // A default reward hides the whole row.
        SceneObject.SetActive(reward != default);
    }
}
