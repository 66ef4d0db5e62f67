namespace LocalBackend.Account;

/// <summary>Why a player may not write to others.</summary>
internal enum Silence
{
    None,

    /// <summary>He lacks "allow_chat".</summary>
    NotAllowed,

    /// <summary>He is muted or locked.</summary>
    Sanctioned,
}
