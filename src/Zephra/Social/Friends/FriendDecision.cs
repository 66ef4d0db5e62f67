using Zephra.UI;

namespace Zephra.Social;

/// <summary>Handles the outcome of a friendship decision that was made in a list. The list has hidden the decision's buttons meanwhile.</summary>
public static class FriendDecision
{
    /// <summary>
    /// If the decision failed, makes the lists show the buttons again. The player is told so, unless the other one has changed the relationship meanwhile,
    /// as by taking back a request.
    /// </summary>
    /// <returns>Whether the decision was carried out.</returns>
    public static async Task<bool> OrApologize(this Task<bool> decision, string? profileId)
    {
        var before = Managers.RelationshipManager.GetRelationshipState(profileId);
        if (await IsDone(decision))
            return true;

        ProfileManager.Instance.GetOrCreateProfile(profileId)?.ShowAgain();
        if (Managers.RelationshipManager.GetRelationshipState(profileId) == before)
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
        return false;
    }

    /// <summary>Unblocks a player whom the user wants to ask for friendship. If he has blocked her too, nobody can ask him, and she reads that.</summary>
    /// <returns>Whether she can ask him.</returns>
    public static async Task<bool> UnblockToAsk(string? profileId)
    {
        if (!await Managers.RelationshipManager.UnblockProfile(profileId).OrApologize(profileId))
            return false;
        if (!Managers.RelationshipManager.IsBlockedByOther(profileId))
            return true;

        await GenericPopupBuilder.Create()
            .WithBody("ZEP_UNBLOCKED_IN_VAIN_{0}", [ProfileManager.Instance.GetOrCreateProfile(profileId)?.Name])
            .WithAcceptButton("OK")
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None);
        return false;
    }

    private static async Task<bool> IsDone(Task<bool> decision)
    {
        try
        {
            return await decision;
        }
        catch (ServiceException)
        {
            return false;
        }
    }
}
