using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Closes an offer when the player has become a member elsewhere, also while it was opening, since he can no longer buy it.</summary>
internal sealed class MembershipWatch : IDisposable
{
    private readonly ViewModel offer;
    private readonly Profile? profile = DataModels.Get<UserSession>().Profile;

    public MembershipWatch(ViewModel offer)
    {
        this.offer = offer;
        profile?.OnMembershipUpdated += CloseForMembers;
        CloseForMembers();
    }

    public void Dispose() => profile?.OnMembershipUpdated -= CloseForMembers;

    private void CloseForMembers()
    {
        if (profile?.IsMember == true)
            offer.Close();
    }
}
