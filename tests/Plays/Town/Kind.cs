namespace Plays;

/// <summary>What an account allows. Whoever begins is on level 1 and no VIP.</summary>
public enum Kind
{
    Adult,
    Guest,

    /// <summary>Whose parents have not been asked.</summary>
    Child,

    /// <summary>Whose parents have not answered.</summary>
    WaitingChild,
    RefusedChild,
    AllowedChild,

    /// <summary>An adult who may not write or show anything for an hour.</summary>
    Muted,
}
