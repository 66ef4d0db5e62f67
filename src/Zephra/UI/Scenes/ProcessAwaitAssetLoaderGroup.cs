using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Waits until all assets of a group are loaded. Whoever made the group has to release them.</summary>
public sealed class ProcessAwaitAssetLoaderGroup(AssetLoaderGroup assetLoaderGroup) : ProcessEnqueueable
{
    public override string GetDescription() => nameof(ProcessAwaitAssetLoaderGroup);

    public override float GetPercent() => assetLoaderGroup.Count == 0 ? 1f : (float)assetLoaderGroup.Processed / assetLoaderGroup.Count;

    protected override void OnExecute() => assetLoaderGroup.Completed += OnCompleted;

    protected override void OnDispose() => assetLoaderGroup.Completed -= OnCompleted;

    private void OnCompleted(AssetLoaderGroup group)
    {
        FailReason = group.ErrorMessage;
        if (group.Status == AssetLoaderStatus.Failed)
            Failed();
        else
            Done();
    }
}
