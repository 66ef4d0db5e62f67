using Zephra.Social;

namespace Vyx2.Account;

internal static class PreRegistration
{
    /// <summary>Friends only make sense for those who will come back. Who is registered sees nothing.</summary>
    public static void OfferForFriends() => FriendsGate.OfferRegistration();
}
