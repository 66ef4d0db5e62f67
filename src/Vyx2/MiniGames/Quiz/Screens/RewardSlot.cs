/*
 * Wraps one loaded reward element for ClaimRewardUI, keeping the amounts it shows so that the
 * flying effect can use the same numbers when the reward is claimed.
 */
using System.Globalization;
using Engine.Animation;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Shows one of the rewards for a round.</summary>
internal sealed class RewardSlot(UILoadable slot, Animator animator)
{
    private readonly TextUI coinText = slot.GetComponentByName<TextUI>("Glintcoin Text")!;
    private readonly UIBase coinLine = slot.GetComponentByName<UIBase>("GlintCoins")!;
    private readonly TextUI fameText = slot.GetComponentByName<TextUI>("Fame Text")!;
    private readonly UIBase fameLine = slot.GetComponentByName<UIBase>("Fame")!;

    public Animator Animator => animator;

    public Transform Place => slot.Transform;

    public bool IsVisible
    {
        set => slot.Visible = value;
    }

    public int Fame { get; private set; }

    public int Coins { get; private set; }

    public void Show(int fame, int coins)
    {
        (Fame, Coins) = (fame, coins);
        fameText.SetText(fame.ToString(CultureInfo.InvariantCulture));
        coinText.SetText(coins.ToString(CultureInfo.InvariantCulture));
        // An amount of 0 hides its whole line, so a slot with 0 fame and 20 coins shows only the
        // coins.
        fameLine.Visible = fame > 0;
        coinLine.Visible = coins > 0;
        // Takes back the flag that Claimreward has set, so that the slot can be collected again in
        // the next round.
        if (animator.IsInitialised)
            animator.SetBool("collectReward", false);
    }
}
