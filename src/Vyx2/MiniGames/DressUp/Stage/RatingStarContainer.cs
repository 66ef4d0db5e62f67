namespace Vyx2.MiniGames;

/// <summary>The state that the stars of one row share while the player is choosing a rating.</summary>
public sealed class RatingStarContainer : ZephraBehaviour
{
    /// <summary>The star that the player has chosen last.</summary>
    public RatingStar? SelectedRating { get; set; }

    /// <summary>The star under the pointer.</summary>
    public RatingStar? TempSelection { get; set; }

    /// <summary>Whether the player is pressing a star.</summary>
    public bool IsSelecting { get; set; }
}
