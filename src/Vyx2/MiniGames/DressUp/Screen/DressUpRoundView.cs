using System.Globalization;
using Engine.Text;
using Vyx2.Rewards;

namespace Vyx2.MiniGames;

/// <summary>Shows the player's reward at the end of a round. Its container is inactive until then.</summary>
public sealed class DressUpRoundView : ZephraBehaviour
{
    [Authored]
    private SceneObject Container { get; set; } = null!;

    [Authored]
    private TextGraphic CoinsEarned { get; set; } = null!;

    [Authored]
    private TextGraphic FameEarned { get; set; } = null!;

    /// <summary>What is shown of a reward.</summary>
    [Authored]
    private SceneObject Earned { get; set; } = null!;

    /// <summary>Says that there are no more rewards today.</summary>
    [Authored]
    private SceneObject DayPaid { get; set; } = null!;

    protected override void OnStart()
    {
        this.Listen<DressUpRoundStartedEvent>(Hide);
        this.Listen<DressUpGameEndEvent>(Hide);
        this.Listen<DressUpRoundEndEvent>(Show);
    }

    private void Hide(EventBase e) => Container.SetActive(false);

    private void Show(DressUpRoundEndEvent e)
    {
        var (fame, coins) = (e.RoundReward.Xp, e.RoundReward.SoftCurrency);
        CoinsEarned.Text = coins.ToString(CultureInfo.InvariantCulture);
        FameEarned.Text = fame.ToString(CultureInfo.InvariantCulture);
        if (coins > 0)
            SpecialEffectMovement.Instance.PlayAnimation(CoinsEarned.Transform.Position, 0, coins, 0);
        if (fame > 0)
            SpecialEffectMovement.Instance.PlayAnimation(FameEarned.Transform.Position, fame, 0, 0);
        Earned.SetActive(!e.RoundReward.IsDayPaid);
        DayPaid.SetActive(e.RoundReward.IsDayPaid);
        Container.SetActive(true);
    }
}
