using Zephra.UI;

namespace Zephra.Social;

/// <summary>Handles the outcome of a friendship decision that was made in a list. The list has hidden the decision's buttons meanwhile.</summary>
public static class FriendDecision
{
    /// <summary>If the decision failed, tells the player so and makes the lists show the buttons again.</summary>
    /// <returns>Whether the decision was carried out.</returns>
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
