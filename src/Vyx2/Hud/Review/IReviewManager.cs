namespace Vyx2.Hud;

/// <summary>The store from which the game came. It decides whether the player really sees its dialog.</summary>
public interface IReviewManager
{
    /// <summary>The token serves one launch.</summary>
    Task<(ReviewErrorCode Error, object? Token)> RequestReviewFlow();

    Task<ReviewErrorCode> LaunchReviewFlow(object? token);
}
