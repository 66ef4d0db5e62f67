/*
 * Hides its object at the start and decides whether to show it once the packages have arrived:
 * top-ups for members, VIP packages for everyone else, including players without a profile.
 */
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Shows an advertisement only if every package on offer to the player suits all genders.</summary>
public sealed class ShowIfBothGender : Component
{
    protected override void OnStarted()
    {
        var profile = Current.Profile;
        SceneObject.SetActive(false);
        Check(profile?.IsMember == true).Detach("Could not check both gender offer for profile: " + profile?.Id);
    }

    private async Task Check(bool isMember)
    {
        var payments = ServiceLocator.GetInstance<IPaymentsController>();
        IEnumerable<IPackage> packages = isMember ? await payments.GetTopUps(Lifetime) : await payments.GetVipPackages(Lifetime);
        // The object may be gone after the wait. An empty list of packages passes the test and
        // shows it.
        SceneObject.OrNull()?.SetActive(packages.All(Vyx2PackageExtensions.AllItemsIncluded));
    }
}
