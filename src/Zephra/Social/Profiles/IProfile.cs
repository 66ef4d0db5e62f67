/*
 * Gives screens one view of a player: identity, online state, relationship, membership, level and
 * avatar pictures, with events that tell of changes. Some values can be assigned directly; others,
 * such as Name, Culture and RelationshipState, are read-only here and have a method that takes the
 * new value.
 */
using System.ComponentModel;

namespace Zephra.Social;

/// <summary>A player's profile as screens show it.</summary>
public interface IProfile : INotifyPropertyChanged
{
    event Action<string?>? ProfileNameChanged;

    event Action? OnProfileUpdated;

    event Action? OnMembershipUpdated;

    bool Activate { get; set; }

    string? Culture { get; }

    string? Name { get; }

    DateTime Created { get; set; }

    DateTime LatestStateChange { get; set; }

    /// <summary>
    /// Can be null as well as empty, so check before looping over it.
    /// </summary>
    List<Dictionary<string, object?>>? LatestLogins { get; set; }

    string? Id { get; }

    uint HashedId { get; }

    string? Login { get; set; }

    string? ActiveGameId { get; }

    Membership? Membership { get; set; }

    int Level { get; set; }

    List<LabelRelationObject>? LabelRelationObjects { get; set; }

    string? Country { get; }

    bool Initialized { get; }

    RelationshipState RelationshipState { get; }

    bool IsMember { get; }

    bool IsOnline { get; }

    bool CanTopUp { get; }

    string? SnapshotFaceResourcePath { get; }

    string? SnapshotFullResourcePath { get; }

    ProfileManager.ProfileSanction Sanction { get; set; }

    bool IsGuest();

    /// <summary>
    /// Takes a game's id instead of a flag, and the id may be null.
    /// </summary>
    void UpdateOnlineStatus(string? gameId);

    void SetName(string? name);

    void SetState(RelationshipState state);

    void ClearPersonalInformation();

    void Reset();

    /// <summary>
    /// Sets one picture per call, so new clothes need two calls, one with Body and one with Face,
    /// as in NotePictures.
    /// </summary>
    void SetAvatarSnapshotResourcePath(string? path, AvatarSnapshotType type);

    void SetLastActiveGameId(string? gameId);

    void SetInitialized(bool initialized);

    void SetCulture(string? culture);

    void ClearAvatarSnapshotData();
}
