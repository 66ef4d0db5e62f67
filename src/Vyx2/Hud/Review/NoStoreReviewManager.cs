namespace Vyx2.Hud;

/// <summary>Used on machines without a store. Each call answers that no review is available.</summary>
public sealed class NoStoreReviewManager : IReviewManager
{
    public Task<(ReviewErrorCode Error, object? Token)> RequestReviewFlow() => Task.FromResult<(ReviewErrorCode, object?)>((ReviewErrorCode.NotAvailable, null));

    public Task<ReviewErrorCode> LaunchReviewFlow(object? token) => Task.FromResult(ReviewErrorCode.NotAvailable);
}
