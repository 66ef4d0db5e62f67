using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Notices when the player's membership runs out, which no service tells.</summary>
public static class MembershipEnds
{
    private static Profile? Player => DataModels.Get<UserSession>().Profile;

    /// <summary>Takes the badge from his name, and publishes a <see cref="MembershipEvent"/>, as soon as his time is over.</summary>
    public static async Task Follow()
    {
        while (true)
        {
            await App.Loop.Until(() => Player is { IsMember: true });
            var member = Player!;
            await App.Loop.Until(() => Player != member || !member.IsMember);
            if (Player != member)
                continue;

            // A subscription is renewed by this question at the latest.
            var present = await Retry.UntilAnswered(new GetMembershipSummaryRequest(member.Id!), CancellationToken.None);
            if (present?.IsMember() == true)
                Controllers.Get<MembershipController>().UpdateProfileMembership(member.Id!, present.LastTierExpiry);
            else if (Player == member)
                Tell(member);
        }
    }

    private static void Tell(Profile former)
    {
        try
        {
            ProfileStatusRenderController.Instance.SetProfileMembership(former.Id, null);
            EventBus.Instance.Publish(new MembershipEvent(MembershipEventType.MEMBERSHIP_ENDED, former));
        }
        catch (Exception e)
        {
            Report.Exception(e, "Something is still shown as to a VIP");
        }
    }
}
