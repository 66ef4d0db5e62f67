namespace Zephra.Account;

public sealed class UserLegalState
{
    public bool IsUnderage { get; set; }

    public LegalProcessState State { get; set; }

    public LegalPolicy Policy { get; set; } = new();

    /// <summary>The year that the player, or somebody else for him, has given; null if nobody has.</summary>
    public int? YearOfBirth { get; set; }

    /// <summary>The address of the parent who has not answered yet; null if nobody was asked.</summary>
    public string? ParentsAddress { get; set; }

    /// <summary>The end of the link with which the parents can answer; null if they have none.</summary>
    public DateTime? ParentsAskedUntil { get; set; }

    /// <summary>Until when a parent's no is respected without a question; null if no parent has said no lately.</summary>
    public DateTime? ParentsRefusedUntil { get; set; }

    /// <summary>How far the player has come, apart from a mute.</summary>
    public Standing Standing => State switch
    {
        LegalProcessState.Completed => Standing.Allowed,
        LegalProcessState.RequiresParentalEmail => ParentsRefusedUntil > CurrentServerTime.UtcNow ? Standing.Refused : Standing.NotAsked,
        LegalProcessState.RequiresTermsAndConditionsAcceptedByParent => ParentsAskedUntil <= CurrentServerTime.UtcNow ? Standing.NotAsked : Standing.Waiting,
        _ => Standing.Unfinished,
    };
}
