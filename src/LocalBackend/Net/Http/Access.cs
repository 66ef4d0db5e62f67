namespace LocalBackend.Net;

/// <summary>Who may use an endpoint.</summary>
internal enum Access
{
    Anyone,

    /// <summary>Any signed-in player.</summary>
    Player,

    /// <summary>The player whose {profileId} or {loginId} stands in the path.</summary>
    Self,

    /// <summary>The same, also while he is locked: for what he needs to learn of it at the sign-in.</summary>
    SelfEvenLocked,
}
