using Zephra.Net;

namespace Zephra.Account;

/// <summary>What this wing adds to the registries of the framework.</summary>
public static class AccountRegistry
{
    extension(Managers)
    {
        public static RecaptchaManager RecaptchaManager => Shared<RecaptchaManager>.Instance;
    }

    extension(Services services)
    {
        public static LoginService LoginService => Services.GetOrAdd<LoginService>();

        public static ProfileSanctionsService ProfileSanctionsService => Shared<ProfileSanctionsService>.Instance;

        /// <summary>Reads what other services need before their first call. False where the backend did not tell it.</summary>
        public async Task<bool> InitializeServicesAsync(CancellationToken ct) =>
            await Services.LoginService.Initialize().TrySend(ct) && await Services.GameMetadataService.GetAllGamesMetadata().TrySend(ct);
    }
}
