using Engine.Text;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows the reward for a greeting: that of the sender, that of the receiver, or that of both if they are equal.</summary>
public sealed class GreetingRewardRow : Component
{
    /// <summary>The picture of the player who gets the reward; null in the row for both players.</summary>
    [Authored]
    private AvatarSnapshot? Snapshot { get; set; }

    [Authored]
    private TextGraphic Fame { get; set; } = null!;

    [Authored]
    private TextGraphic Soft { get; set; } = null!;

    [Authored]
    private SceneObject SoftContainer { get; set; } = null!;

    public void Show(Profile player, int fame, int coins)
    {
        Snapshot?.Show(player);
        Fame.Text = FormattingUtility.GetFormattedNumber(fame);
        Soft.Text = coins.ToString();
        SoftContainer.SetActive(coins > 0);
    }
}
