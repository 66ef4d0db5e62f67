using Zephra.Account;
using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Notices when memberships run out, which no service tells.</summary>
public static class MembershipEnds
{
    private const double SecondsBetweenLooks = 1;

    /// <summary>Removes the badges of all players whose time is over, and publishes a <see cref="MembershipEvent"/> if the player himself is one.</summary>
    public static async Task Follow()
    {
        while (true)
        {
            var member = DataModels.Get<UserSession>().Profile is { IsMember: true } player ? player : null;
            await App.Loop.Seconds(SecondsBetweenLooks);
            ProfileStatusRenderController.Instance.EndMemberships();
            if (member is { IsMember: false } && DataModels.Get<UserSession>().Profile == member)
                Tell(member);
        }
    }

    private static void Tell(Profile former)
    {
        try
        {
            EventBus.Instance.Publish(new MembershipEvent(MembershipEventType.MEMBERSHIP_ENDED, former));
        }
        catch (Exception e)
        {
            Report.Exception(e, "Something is still shown as to a VIP");
        }
    }
}
