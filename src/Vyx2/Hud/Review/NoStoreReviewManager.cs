namespace Vyx2.Hud;

/// <summary>Answers on a machine that has no store.</summary>
public sealed class NoStoreReviewManager : IReviewManager
{
    public Task<(ReviewErrorCode Error, object? Token)> RequestReviewFlow() => Task.FromResult<(ReviewErrorCode, object?)>((ReviewErrorCode.NotAvailable, null));

    public Task<ReviewErrorCode> LaunchReviewFlow(object? token) => Task.FromResult(ReviewErrorCode.NotAvailable);
}
