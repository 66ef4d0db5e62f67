using Zephra.UI;

namespace Zephra.Social;

/// <summary>A player on the activity bar, with his latest activity that has not been seen yet.</summary>
public sealed class ActivityBarItemModel : IUpdatableModel, IDisposable
{
    public ActivityBarItemModel(Profile profile)
    {
        Profile = profile;
        profile.OnProfileUpdated += OnProfileUpdated;
    }

    public event Action? ModelUpdated;

    /// <summary>Raised whenever <see cref="Payload"/> is set, even to the same value.</summary>
    public event Action? ActivityUpdated;

    public Profile Profile { get; }

    public IActivityPayload? Payload
    {
        get;
        set
        {
            field = value;
            ActivityUpdated?.Invoke();
        }
    }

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
        if (Payload == seen)
            ClearActivity();
    }

    public void Dispose() => Profile.OnProfileUpdated -= OnProfileUpdated;

    private void OnProfileUpdated() => ModelUpdated?.Invoke();
}
