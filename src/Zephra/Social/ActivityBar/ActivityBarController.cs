namespace Zephra.Social;

/// <summary>Knows which friends the activity bar has, and the latest activity of each.</summary>
public sealed class ActivityBarController : BaseController
{
    private readonly Dictionary<string, IActivityPayload?> items = [];

    /// <summary>By profile id; null for a friend who is only there.</summary>
    public IReadOnlyDictionary<string, IActivityPayload?> Items => items;

    /// <summary>The bar is part of the screen.</summary>
    public bool IsLoaded { get; private set; }

    public bool IsVisible { get; private set; }

    public void LoadActivityBar() => IsLoaded = true;

    public void ViewReady() => IsVisible = true;

    public void ShowView() => IsVisible = true;

    public void HideView()
    {
        IsVisible = false;
        foreach (var profileId in items.Keys)
            items[profileId] = null;
    }

    public void CloseActivityBar()
    {
        (IsLoaded, IsVisible) = (false, false);
        items.Clear();
    }

    /// <summary>Who has become a friend asks no longer to be one.</summary>
    public void ShowFriend(string profileId)
    {
        if (!items.TryAdd(profileId, null))
            ClearActivityByProfileIdAndType(profileId, ActivityType.FRIEND_REQUEST_RECEIVED);
    }

    public void RemoveFriend(string profileId) => items.Remove(profileId);

    public void ShowActivity(IActivityPayload payload)
    {
        if (payload.GetProfileId() is { } profileId)
            items[profileId] = payload;
    }

    public void ClearActivity(string profileId)
    {
        if (items.ContainsKey(profileId))
            items[profileId] = null;
    }

    public void ClearActivityByProfileIdAndType(string profileId, string activityType)
    {
        if (items.GetValueOrDefault(profileId)?.GetActivityType() == activityType)
            items[profileId] = null;
    }

    public void OpenSubMenu(string profileId, bool inviteEnabled)
    {
        if (!items.ContainsKey(profileId))
            Log.Info("Trying to expand a null model in the Activity bar. Friend must have gone offline");
    }
}
