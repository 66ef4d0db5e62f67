namespace Vyx2.Hud;

/// <summary>The store from which the game was installed. The store decides whether the player really sees its review dialog.</summary>
public interface IReviewManager
{
    /// <summary>Prepares the dialog. The token can be used for one launch only.</summary>
    Task<(ReviewErrorCode Error, object? Token)> RequestReviewFlow();

    Task<ReviewErrorCode> LaunchReviewFlow(object? token);
}
