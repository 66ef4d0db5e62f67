using Zephra.Net;

namespace Zephra.Account;

public sealed class ProfileSanctionsService : ServiceBase
{
    /// <param name="includeAlerts">Asks for warnings too, which are given once.</param>
    public GetProfileSanctionsRequest GetProfileSanctions(string? profileId, bool includeAlerts) => new(profileId, includeAlerts);
}
