using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>Loads the data that the game needs about a player who has just signed in.</summary>
public sealed class PostProfileEntryCommands
{
    private const double SecondsBetweenAttempts = 5;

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
            CatchUp(profileId, session.CancellationToken).Detach("The player may not see what he owns");
        Managers.RelationshipManager.Initialize();
        await SetupPackages(token);
        Managers.ExternalAdsManager.AnalyticsLogin();
        return true;
    }

    /// <summary>Loads the player's fame. Forgets that of the previous player first, which would otherwise stay if the request failed.</summary>
    private static async Task LoadFame(string profileId, CancellationToken session, CancellationToken token)
    {
        DataModels.Get<Experience>().ExperienceData = null;
        await Controllers.Get<ExperienceController>().UpdateExperience(profileId, token);
        if (DataModels.Get<Experience>().ExperienceData is null)
            CatchUpWithFame(profileId, session).Detach("The player may not see his level");
    }

    /// <summary>Repeats the request until it succeeds. Points that the player earns meanwhile come without his level.</summary>
    private static async Task CatchUpWithFame(string profileId, CancellationToken token)
    {
        while (DataModels.Get<Experience>().ExperienceData?.ProfileId != profileId)
        {
            await App.Loop.RealSeconds(SecondsBetweenAttempts, token);
            await Controllers.Get<ExperienceController>().UpdateExperience(profileId, token);
        }
    }

    /// <summary>Repeats the profile request until it succeeds; without it the player would have no money until the next start.</summary>
    private static async Task CatchUp(string profileId, CancellationToken token)
    {
        do
            await App.Loop.RealSeconds(SecondsBetweenAttempts, token);
        while (!await Services.ProfileService.GetAggregatedProfile(profileId).TrySend(token));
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
