namespace LocalBackend.Net;

/// <summary>Who may use an endpoint.</summary>
internal enum Access
{
    Anyone,

    /// <summary>Any signed-in player.</summary>
    Player,

    /// <summary>Only the player whose {profileId} or {loginId} is in the path.</summary>
    Self,

    /// <summary>Like <see cref="Self"/>, but also if the player is locked. Used for requests that explain the lock while signing in.</summary>
    SelfEvenLocked,
}
