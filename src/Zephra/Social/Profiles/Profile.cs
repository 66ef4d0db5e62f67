using Zephra.Account;

namespace Zephra.Social;

/// <summary>A player as everyone sees him. The <see cref="ProfileManager"/> keeps one object for each id, which all screens share.</summary>
public sealed class Profile : ObservableObject, IProfile
{
    /// <summary>The presence service sends this in place of a game when a player goes offline.</summary>
    public const string DISCONNECTED_VALUE = "disconnected";

    /// <summary>The presence service sends this of friends who belong to the town.</summary>
    private const string InTown = "town";

    private string? name;
    private string? login;
    private int level;
    private Membership? membership;
    private ProfileManager.ProfileSanction sanction = ProfileManager.ProfileSanction.Undefined;
    private List<LabelRelationObject>? labelRelationObjects;
    private List<Dictionary<string, object?>>? latestLogins;

    public Profile(string? id)
    {
        Id = id;
        HashedId = id is null ? 0 : (uint)id.GetDeterministicHashCode();
        RelationshipState = Managers.RelationshipManager.GetProfileState(id);
    }

    /// <summary>The name was set, though perhaps to the one it had.</summary>
    public event Action<string?>? ProfileNameChanged;

    /// <summary>Something that is shown of this player has changed.</summary>
    public event Action? OnProfileUpdated;

    /// <summary>The membership was replaced.</summary>
    public event Action? OnMembershipUpdated;

    public string? Id { get; }

    /// <summary>The same number for this player on every machine.</summary>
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

    /// <summary>As the profile service sends them. The last one tells the game that the player is in; of a friend only the roster knows that.</summary>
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

    /// <summary>The game that the player is in now, if he is online.</summary>
    public string? ActiveGameId { get; private set; }

    /// <summary>Stays when the player goes offline.</summary>
    public string? LastActiveGameId { get; private set; }

    /// <summary>A running membership gives way only to another running one, so that a late or empty answer cannot end it.</summary>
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

    public int Level
    {
        get => level;
        set => SetField(ref level, value);
    }

    public ProfileManager.ProfileSanction Sanction
    {
        get => sanction;
        set
        {
            SetField(ref sanction, value);
            OnProfileUpdated?.Invoke();
        }
    }

    /// <summary>What the player and this one are to each other beyond friends.</summary>
    public List<LabelRelationObject>? LabelRelationObjects
    {
        get => labelRelationObjects;
        set => SetField(ref labelRelationObjects, value);
    }

    /// <summary>What the game itself keeps of this player; whoever needs it first fetches it.</summary>
    public ProfileAttributes? Attributes { get; set; }

    /// <summary>Everything that the profile service knows has been filled in.</summary>
    public bool Initialized { get; private set; }

    /// <summary>What this one is to the player who is signed in.</summary>
    public RelationshipState RelationshipState { get; private set; }

    public string? SnapshotFaceResourcePath { get; set; }

    public string? SnapshotFullResourcePath { get; set; }

    public string? ModelResourcePathRaw { get; set; }

    public string? ModelResourcePathJson { get; set; }

    public (string? Full, string? Face) SnapshotSource => (SnapshotFullResourcePath, SnapshotFaceResourcePath);

    public bool IsMember => membership?.IsMember() == true;

    public bool IsOnline => !string.IsNullOrEmpty(ActiveGameId);

    /// <summary>A friend whom nobody plays. He reads no messages.</summary>
    public bool IsResident => ActiveGameId == InTown;

    public bool CanTopUp => membership?.ShowTopUpScreen == true;

    /// <summary>Gives the profile with fresh data from the service.</summary>
    public static async Task<Profile?> LoadProfileAsync(string? profileId, CancellationToken ct)
    {
        if (!string.IsNullOrEmpty(profileId))
            return await ProfileManager.Instance.UpdateProfileData(profileId, ct);

        Report.Error("Trying to load a profile with null or empty id");
        return null;
    }

    /// <summary>Meant for the player's own profile. Others count as guests, for their logins are unknown.</summary>
    public bool IsGuest()
    {
        var own = DataModels.Get<UserSession>().Login;
        return Login != own?.Id || own?.IsGuest == true;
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

    /// <summary>Has the screens draw the player as he is, when an attempt to change that has failed.</summary>
    public void ShowAgain() => OnProfileUpdated?.Invoke();

    /// <summary>Takes what the presence service says of this player.</summary>
    public void UpdateOnlineStatus(string? gameId)
    {
        var active = DISCONNECTED_VALUE.Equals(gameId, StringComparison.OrdinalIgnoreCase) ? null : gameId;
        if (active == ActiveGameId)
            return;

        SetActiveGame(active);
        EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.ONLINE_STATUS_CHANGED, this));
    }

    public void ClearPersonalInformation() => SetState(RelationshipState.Undefined);

    /// <summary>Lets go of the screens that showed this player.</summary>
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
