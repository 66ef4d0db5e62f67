using Zephra.Account;

namespace Zephra.Social;

/// <summary>A player's public data. The <see cref="ProfileManager"/> keeps one object per player, which all screens share.</summary>
public sealed class Profile : ObservableObject, IProfile
{
    /// <summary>Sent by the presence service instead of a game id when a player goes offline.</summary>
    public const string DISCONNECTED_VALUE = "disconnected";

    /// <summary>Sent by the presence service instead of a game id for residents of the town, who are no real players.</summary>
    private const string InTown = "town";

    private string? name;
    private string? login;
    private Membership? membership;
    private ProfileManager.ProfileSanction sanction = ProfileManager.ProfileSanction.Undefined;
    private List<Dictionary<string, object?>>? latestLogins;

    public Profile(string? id)
    {
        Id = id;
        HashedId = id is null ? 0 : (uint)id.GetDeterministicHashCode();
        RelationshipState = Managers.RelationshipManager.GetProfileState(id);
    }

    /// <summary>Raised whenever the name was set, even to the same one.</summary>
    public event Action<string?>? ProfileNameChanged;

    /// <summary>Raised when any data that screens show has changed.</summary>
    public event Action? OnProfileUpdated;

    /// <summary>Raised when the membership was replaced.</summary>
    public event Action? OnMembershipUpdated;

    public string? Id { get; }

    /// <summary>A number computed from the profile id; it is the same on every machine.</summary>
    public uint HashedId { get; }

    public string? Name => name;

    /// <summary>The id of the login that owns the profile.</summary>
    public string? Login
    {
        get => login;
        set => SetField(ref login, value);
    }

    public bool Activate { get; set; }

    /// <summary>Language and country, as in "en-US".</summary>
    public string? Culture { get; private set; }

    public string? Country { get; private set; }

    public DateTime Created { get; set; }

    public DateTime LatestStateChange { get; set; }

    /// <summary>
    /// The player's latest logins as the profile service sends them. The last one tells which game he is in. For friends it sets only the last
    /// game, because the presence service reports whether they are online.
    /// </summary>
    public List<Dictionary<string, object?>>? LatestLogins
    {
        get => latestLogins;
        set
        {
            latestLogins = value;
            if (value is not [.., var last] || !last.TryGetValue("game", out var game))
                return;

            if (RelationshipState == RelationshipState.Approved)
                SetLastActiveGameId(game as string);
            else
                SetActiveGame(game as string);
        }
    }

    /// <summary>The id of the game that the player is in; null or empty if he is offline.</summary>
    public string? ActiveGameId { get; private set; }

    /// <summary>The id of the game that the player was in last; it is kept when he goes offline.</summary>
    public string? LastActiveGameId { get; private set; }

    /// <summary>An active membership can be replaced only by another active one, so that a late or empty answer cannot end it.</summary>
    public Membership? Membership
    {
        get => membership;
        set
        {
            if (IsMember && value?.IsMember() != true)
            {
                ReportRefusedMembership();
                return;
            }

            var isReplaced = SetField(ref membership, value);
            OnProfileUpdated?.Invoke();
            if (isReplaced)
                OnMembershipUpdated?.Invoke();
        }
    }

    public int Level { get; set => SetField(ref field, value); }

    public ProfileManager.ProfileSanction Sanction
    {
        get => sanction;
        set
        {
            SetField(ref sanction, value);
            OnProfileUpdated?.Invoke();
        }
    }

    /// <summary>The end of the signed-in player's last mute.</summary>
    public DateTime? MutedUntil { get; private set; }

    /// <summary>The labels, such as "best friend", that this player shares with the signed-in one, and the requests for them.</summary>
    public List<LabelRelationObject>? LabelRelationObjects { get; set => SetField(ref field, value); }

    /// <summary>The data that the game itself stores about this player; null until a feature has loaded it.</summary>
    public ProfileAttributes? Attributes { get; set; }

    /// <summary>Whether all data from the profile service has been loaded.</summary>
    public bool Initialized { get; private set; }

    /// <summary>The relationship between this player and the signed-in one.</summary>
    public RelationshipState RelationshipState { get; private set; }

    public string? SnapshotFaceResourcePath { get; set; }

    public string? SnapshotFullResourcePath { get; set; }

    public string? ModelResourcePathRaw { get; set; }

    public string? ModelResourcePathJson { get; set; }

    public (string? Full, string? Face) SnapshotSource => (SnapshotFullResourcePath, SnapshotFaceResourcePath);

    public bool IsMember => membership?.IsMember() == true;

    public bool IsOnline => !string.IsNullOrEmpty(ActiveGameId);

    /// <summary>True for a friend who is a character of the game, not a real player. He reads no messages.</summary>
    public bool IsResident => ActiveGameId == InTown;

    public bool CanTopUp => membership?.ShowTopUpScreen == true;

    /// <summary>Reloads the profile from the service.</summary>
    public static async Task<Profile?> LoadProfileAsync(string? profileId, CancellationToken ct)
    {
        if (!string.IsNullOrEmpty(profileId))
            return await ProfileManager.Instance.UpdateProfileData(profileId, ct);

        Report.Error("Trying to load a profile with null or empty id");
        return null;
    }

    /// <summary>Valid only for the signed-in player's own profile. Gives true for all others, because their logins are unknown.</summary>
    public bool IsGuest()
    {
        var own = DataModels.Get<UserSession>().Login;
        return Login != own?.Id || own?.IsGuest == true;
    }

    /// <param name="minutes">For how long a mute lasts.</param>
    public void BeSanctioned(ProfileManager.ProfileSanction type, int minutes)
    {
        if (type == ProfileManager.ProfileSanction.Muted)
            MutedUntil = CurrentServerTime.UtcNow.AddMinutes(minutes);
        Sanction = type;
    }

    public void SetName(string? name)
    {
        SetField(ref this.name, name, nameof(Name));
        ProfileNameChanged?.Invoke(name);
    }

    public void SetCulture(string? culture)
    {
        if (string.IsNullOrWhiteSpace(culture))
            return;

        if (culture.Split('-') is [_, var country])
            (Culture, Country) = (culture, country);
        else
            Report.Error($"Trying to set an invalid Culture: \"{culture}\" on profile with id {Id}");
    }

    public void SetAvatarSnapshotResourcePath(string? path, AvatarSnapshotType type)
    {
        switch (type)
        {
            case AvatarSnapshotType.Face:
                SnapshotFaceResourcePath = path;
                OnPropertyChanged(nameof(SnapshotFaceResourcePath));
                break;
            case AvatarSnapshotType.Body:
                SnapshotFullResourcePath = path;
                OnPropertyChanged(nameof(SnapshotFullResourcePath));
                break;
            default:
                Report.Error("Setting Avatar Snapshot without a type");
                break;
        }

        OnProfileUpdated?.Invoke();
    }

    public void ClearAvatarSnapshotData() => (SnapshotFaceResourcePath, SnapshotFullResourcePath) = (null, null);

    public void SetLastActiveGameId(string? gameId)
    {
        LastActiveGameId = gameId;
        OnProfileUpdated?.Invoke();
    }

    public void SetInitialized(bool initialized)
    {
        Initialized = initialized;
        OnProfileUpdated?.Invoke();
    }

    public void SetState(RelationshipState state)
    {
        if (state == RelationshipState)
            return;

        RelationshipState = state;
        OnPropertyChanged(nameof(RelationshipState));
        EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.RELATIONSHIP_STATE_CHANGED, this));
        OnProfileUpdated?.Invoke();
    }

    /// <summary>Makes all screens draw the unchanged profile again, after an attempt to change it has failed.</summary>
    public void ShowAgain()
    {
        OnPropertyChanged(nameof(RelationshipState));
        OnProfileUpdated?.Invoke();
    }

    /// <summary>Applies a status from the presence service: the id of the player's game, or <see cref="DISCONNECTED_VALUE"/>.</summary>
    public void UpdateOnlineStatus(string? gameId)
    {
        var active = DISCONNECTED_VALUE.Equals(gameId, StringComparison.OrdinalIgnoreCase) ? null : gameId;
        if (active == ActiveGameId)
            return;

        SetActiveGame(active);
        EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.ONLINE_STATUS_CHANGED, this));
    }

    public void ClearPersonalInformation() => SetState(RelationshipState.Undefined);

    /// <summary>Removes the event handlers of all screens that showed this player.</summary>
    public void Reset() => (ProfileNameChanged, OnProfileUpdated) = (null, null);

    private void SetActiveGame(string? gameId)
    {
        ActiveGameId = gameId;
        if (!string.IsNullOrEmpty(gameId))
            LastActiveGameId = gameId;
        OnProfileUpdated?.Invoke();
    }

    private void ReportRefusedMembership() => Report.Exception(
        new InvalidDataException("Trying to set a non-VIP membership to a VIP profile"),
        $"Membership update prevented. Is self: {Id == DataModels.Get<UserSession>().Profile?.Id}");
}
