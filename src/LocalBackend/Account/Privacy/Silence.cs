namespace LocalBackend.Account;

/// <summary>The reason why a player may not write to others.</summary>
internal enum Silence
{
    None,

    /// <summary>The player lacks the permission "allow_chat".</summary>
    NotAllowed,

    /// <summary>The player is muted or locked.</summary>
    Sanctioned,
}
