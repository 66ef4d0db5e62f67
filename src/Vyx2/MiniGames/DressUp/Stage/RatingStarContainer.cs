namespace Vyx2.MiniGames;

/// <summary>What the stars of one row share while the player chooses.</summary>
public sealed class RatingStarContainer : ZephraBehaviour
{
    /// <summary>The last star that he has chosen.</summary>
    public RatingStar? SelectedRating { get; set; }

    /// <summary>The star under the pointer.</summary>
    public RatingStar? TempSelection { get; set; }

    /// <summary>Whether a press is under way.</summary>
    public bool IsSelecting { get; set; }
}
