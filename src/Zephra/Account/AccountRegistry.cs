using Zephra.Net;

namespace Zephra.Account;

/// <summary>Makes the managers and services of the account area available through the framework's registries.</summary>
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

        /// <summary>Loads the sign-in addresses and the list of games, which other services need. Gives false if either fails.</summary>
        public async Task<bool> InitializeServicesAsync(CancellationToken ct) =>
            await Services.LoginService.Initialize().TrySend(ct) && await Services.GameMetadataService.GetAllGamesMetadata().TrySend(ct);
    }
}
