using Zephra.UI;

namespace Zephra.Social;

/// <summary>Ends each of the player's decisions about a friendship that he takes in a list, which has hidden its buttons meanwhile.</summary>
public static class FriendDecision
{
    /// <summary>After a refusal the player reads that it has failed, and the lists offer him the buttons again.</summary>
    /// <returns>Whether the friendship is changed.</returns>
    public static async Task<bool> OrApologize(this Task<bool> decision, string? profileId)
    {
        if (await IsDone(decision))
            return true;

        ProfileManager.Instance.GetOrCreateProfile(profileId)?.ShowAgain();
        EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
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
