using System.Globalization;
using Zephra.Account;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows the reward for registering, and asks for the player's e-mail address when he claims it.</summary>
public sealed class WelcomeGiftCollectsHandler() : CollectsHandler(CollectTypeConstants.WelcomeGiftCollectsKey)
{
    public override void GetCollects(bool forceUpdate) => RequestProgressionCollects();

    /// <summary>Asks for the e-mail address here and not when the popup closes, because it also closes when the player leaves the room.</summary>
    public override void ClaimProgressionCollects(string collectsType)
    {
        base.ClaimProgressionCollects(collectsType);
        EventBus.Instance.Publish(new RegisterEmailEvent(RegisterEmailEvent.EventType.OPEN_EMAIL_REGISTRATION));
    }

    protected override void ProgressionCollectsReceived(List<IProgressionCollect> collects)
    {
        foreach (var collect in collects.Where(static collect => collect.SoftCurrencyReward > 0))
            OpenPopup(GenericRewardPopupType.reward_welcome, collect.SoftCurrencyReward.ToString(CultureInfo.InvariantCulture));
    }
}
