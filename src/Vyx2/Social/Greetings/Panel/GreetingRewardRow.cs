using Engine.Text;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>What one side gets for a greeting, or both alike.</summary>
public sealed class GreetingRewardRow : Component
{
    /// <summary>None in the row for both.</summary>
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
        (Fame.Text, Soft.Text) = (FormattingUtility.GetFormattedNumber(fame), coins.ToString());
        SoftContainer.SetActive(coins > 0);
    }
}
