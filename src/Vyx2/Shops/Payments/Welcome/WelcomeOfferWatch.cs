using Vyx2.Account;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Closes the welcome offer when it can no longer be bought: when it has expired, or when the player has become a member.</summary>
internal sealed class WelcomeOfferWatch : IDisposable
{
    private readonly CancellationTokenSource lifetime = new();
    private readonly ViewModel offer;
    private readonly Profile? profile = Current.Profile;

    public WelcomeOfferWatch(ViewModel offer, IWelcomePackage package)
    {
        this.offer = offer;
        profile?.OnMembershipUpdated += CloseForMembers;
        CloseForMembers();
        CloseAfter(package.Expiration).Detach("A welcome offer that has run out stays open");
    }

    public void Dispose()
    {
        profile?.OnMembershipUpdated -= CloseForMembers;
        lifetime.Cancel();
    }

    private void CloseForMembers()
    {
        if (profile?.IsMember == true)
            offer.Close();
    }

    private async Task CloseAfter(DateTime end)
    {
        await App.Loop.Until(() => CurrentServerTime.UtcNow > end, lifetime.Token);
        offer.Close();
    }
}
