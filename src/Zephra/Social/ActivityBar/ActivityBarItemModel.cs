using Zephra.UI;

namespace Zephra.Social;

/// <summary>A player on the bar, and the one thing of his that waits to be looked at.</summary>
public sealed class ActivityBarItemModel : IUpdatableModel, IDisposable
{
    public ActivityBarItemModel(Profile profile)
    {
        Profile = profile;
        profile.OnProfileUpdated += OnProfileUpdated;
    }

    public event Action? ModelUpdated;

    /// <summary>Raised whenever <see cref="Payload"/> is set, also to what it was.</summary>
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

    public bool InviteEnabled =>
        Managers.GameStateManager.InviteEnabled &&
        Profile.ActiveGameId == GameConfig.Instance.EnvironmentConfig.GameId &&
        Managers.RelationshipManager.GetRelationshipState(Profile.Id) == RelationshipState.Approved;

    public string GetActivityType() => Payload?.GetActivityType() ?? "";

    public void ClearActivity() => Payload = null;

    /// <summary>Leaves a newer activity, which the player has not seen.</summary>
    public void ClearActivity(IActivityPayload? seen)
    {
        if (Payload == seen)
            ClearActivity();
    }

    public void Dispose() => Profile.OnProfileUpdated -= OnProfileUpdated;

    private void OnProfileUpdated() => ModelUpdated?.Invoke();
}
