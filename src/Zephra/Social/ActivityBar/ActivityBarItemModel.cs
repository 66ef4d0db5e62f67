using Zephra.UI;

namespace Zephra.Social;

/// <summary>A player on the activity bar, with his latest activity that has not been seen yet, and his invitation while it is open.</summary>
public sealed class ActivityBarItemModel : IUpdatableModel, IDisposable
{
    private IActivityPayload? news;

    public ActivityBarItemModel(Profile profile)
    {
        Profile = profile;
        profile.OnProfileUpdated += OnProfileUpdated;
    }

    public event Action? ModelUpdated;

    /// <summary>Raised whenever <see cref="Payload"/> is set, even to the same value, and when it changes by itself.</summary>
    public event Action? ActivityUpdated;

    public Profile Profile { get; }

    /// <summary>The latest activity. Once the player has seen it, the open invitation takes its place.</summary>
    public IActivityPayload? Payload
    {
        get => news ?? Invitation;
        set
        {
            news = value;
            ActivityUpdated?.Invoke();
        }
    }

    public ActivityBarRoomInviteReceivedPayload? Invitation
    {
        get;
        set
        {
            field = value;
            if (!HasNews)
                ActivityUpdated?.Invoke();
        }
    }

    /// <summary>Whether there is an activity that the player has not seen yet.</summary>
    public bool HasNews => news is not null;

    public bool HasActivity => Payload is not null;

    public bool HasIconStyle => Payload?.GetActivityIconStyle() is not null;

    /// <summary>The key of the reason why the player cannot invite this one to where he is; null if he can.</summary>
    public string? WhyNotInvited =>
        Managers.RelationshipManager.GetRelationshipState(Profile.Id) != RelationshipState.Approved ? "ZEP_INVITE_NON_FRIEND{0}"
        : Profile.IsResident ? "ZEP_INVITE_RESIDENT{0}"
        : Profile.ActiveGameId != GameConfig.Instance.EnvironmentConfig.GameId ? "ZEP_INVITE_AWAY{0}"
        : !Managers.GameStateManager.InviteEnabled ? "ZEP_INVITE_FROM_ROOM{0}"
        : null;

    public string GetActivityType() => Payload?.GetActivityType() ?? "";

    public void ClearActivity() => Payload = null;

    /// <summary>Clears the given activity; a newer one, which the player has not seen, stays.</summary>
    public void ClearActivity(IActivityPayload? seen)
    {
        if (news == seen)
            ClearActivity();
    }

    /// <summary>Clears an activity that is over, and with it the invitation if it is one.</summary>
    public void ClearActivity(string activityType)
    {
        if (Invitation?.GetActivityType() == activityType)
            Invitation = null;
        if (news?.GetActivityType() == activityType)
            ClearActivity();
    }

    public void Dispose() => Profile.OnProfileUpdated -= OnProfileUpdated;

    private void OnProfileUpdated() => ModelUpdated?.Invoke();
}
