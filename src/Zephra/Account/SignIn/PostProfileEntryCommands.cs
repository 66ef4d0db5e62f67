using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>Loads the data that the game needs about a player who has just signed in.</summary>
public sealed class PostProfileEntryCommands
{
    /// <summary>Gives false if the player is not signed in, or if his token could not be renewed.</summary>
    public async Task<bool> Execute(CancellationToken token = default)
    {
        var session = DataModels.Get<UserSession>();
        if (!session.IsLoggedIn() || session.Profile?.Id is not { } profileId)
            return false;

        if (await Services.LoginService.RefreshToken(session.Token!.RefreshToken, profileId).TrySend(token) is not { Success: true })
        {
            Log.Info("Failed to refresh token for the chosen profile");
            return false;
        }

        await LoadFame(profileId, session.CancellationToken, token);
        DataModels.Get<Wallet>().Clear();
        if (!await Services.ProfileService.GetAggregatedProfile(profileId).TrySend(token))
        {
            // Without an answer, the player would have no money until the next start.
            Retry.UntilAnswered(() => Services.ProfileService.GetAggregatedProfile(profileId).TrySend(session.CancellationToken), session.CancellationToken)
                .Detach("The player may not see what he owns");
        }

        Managers.RelationshipManager.Initialize();
        await SetupPackages(token);
        Managers.ExternalAdsManager.AnalyticsLogin();
        return true;
    }

    /// <summary>Loads the player's fame. Forgets that of the previous player first, which would otherwise stay if the request failed.</summary>
    private static async Task LoadFame(string profileId, CancellationToken session, CancellationToken token)
    {
        DataModels.Get<Experience>().ExperienceData = null;
        if (!await HasLoaded(token))
            Retry.UntilAnswered(() => HasLoaded(session), session).Detach("The player may not see his level");

        async Task<bool> HasLoaded(CancellationToken ct)
        {
            await Controllers.Get<ExperienceController>().UpdateExperience(profileId, ct);

            // Points that the player has earned meanwhile come without the profile's id, and without his level.
            return DataModels.Get<Experience>().ExperienceData?.ProfileId == profileId;
        }
    }

    /// <summary>Loads the products of the payment store. A failure is only reported, because the player can play without them.</summary>
    private static async Task SetupPackages(CancellationToken token)
    {
        try
        {
            await ServiceLocator.GetInstance<IPaymentsController>().SetupPackages(token);
        }
        catch (ServiceException e)
        {
            Report.Exception(e, $"{(e is StoreException ? nameof(StoreException) : nameof(ServiceException))} Setup IAP packages");
        }
    }
}
