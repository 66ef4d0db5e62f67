using Zephra.Net;

namespace Zephra.Account;

public sealed class ProfileSanctionsService : ServiceBase
{
    /// <param name="includeAlerts">Whether to fetch warnings too; the service sends each warning only once.</param>
    public GetProfileSanctionsRequest GetProfileSanctions(string? profileId, bool includeAlerts) => new(profileId, includeAlerts);
}
