using Zephra.Account;
using Zephra.Analytics;

namespace Vyx2.Creations;

/// <summary>Checks whether the player may publish for everybody.</summary>
internal static class PublicCreations
{
    /// <summary>Whether the player may show his creation. If not, opens the way out.</summary>
    /// <param name="location">The editor's name in analytics.</param>
    public static async Task<bool> Pass(Wish showing, string location, CancellationToken token)
    {
        if (await AccountGate.Pass(showing, token))
            return true;

        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_REGISTRATION, location, QuillfenPathConstants.CLIENT_SOURCE_GAME);
        return false;
    }
}
