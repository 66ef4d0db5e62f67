namespace Zephra.Account;

/// <summary>Whether the player may do something at the moment, or the first reason why not.</summary>
public enum Standing
{
    Allowed,

    /// <summary>He has no name and password of his own. He can register.</summary>
    Guest,

    /// <summary>He is registered, but the terms are still open, perhaps the new ones after coming of age. He can go on with them.</summary>
    Unfinished,

    /// <summary>A child whose parents have no valid link. It can ask them.</summary>
    NotAsked,

    /// <summary>The parents have a valid link and have not answered yet. The child can open the mail or correct the address.</summary>
    Waiting,

    /// <summary>A parent has said no, or taken the consent back, in the last weeks. Nothing is offered; only the account screen lets the child ask again.</summary>
    Refused,

    /// <summary>He has broken the rules and may not write or show anything for some time.</summary>
    Muted,
}
